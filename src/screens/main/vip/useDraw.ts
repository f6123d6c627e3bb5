import { useRef, useState } from 'react'
import type { IInviteActivity } from '@/api/activities'
import { lotteryApi } from '@/api/activities'
import { dataOf, failureText, wasRefused } from '@/api/answer'
import { useBubbles } from '@/models/memberLevel'
import { updateUserVipModels } from '@/models/memberRefresh'
import { getDispatch } from '@/models/storeFactory'
import { showLoading, showToast } from '@/platform/dialogs'

export const COST = 10

interface Lottery {
  /** Null is none. */
  data?: IInviteActivity | null
  reload: () => void
}

/** What keeps a driver from drawing; nothing when they may. */
export function obstacle(bubbles: number | undefined, activity?: IInviteActivity | null) {
  if (bubbles === undefined) return '泡泡还没有加载，请稍后再试'
  if (bubbles < COST) return '泡泡不足~'
  if (activity === undefined) return '抽奖活动还没有加载，请稍后再试'
  return activity?.activityId ? undefined : '当前无抽奖活动～'
}

/** A draw whose answer got lost has happened if the balance has changed; the prize may be bubbles, too. */
async function hasChanged(before: number) {
  const member = await getDispatch()({ type: 'vipModel/getUserVipInfo' }).catch(() => undefined)
  return !!member && member.currentPoint !== before
}

/** Draws prizes for bubbles, one at a time. */
export function useDraw({ data: activity, reload }: Lottery) {
  const bubbles = useBubbles()
  const [prize, setPrize] = useState<{ prizePic?: string }>()
  const drawing = useRef(false)

  async function draw() {
    if (drawing.current) return
    const reason = obstacle(bubbles, activity)
    if (reason || !activity || bubbles === undefined) {
      showToast(reason)
      if (bubbles === undefined) updateUserVipModels()
      if (!activity) reload()
      return
    }
    drawing.current = true
    const endLoading = showLoading('正在抽奖...')
    try {
      const won = await dataOf(lotteryApi({ activityId: activity.activityId }))
      endLoading()
      setPrize(won ?? {})
    } catch (failure) {
      const isDrawn = !wasRefused(failure) && (await hasChanged(bubbles))
      endLoading()
      if (isDrawn) setPrize({})
      else showToast(failureText(failure))
    }
    drawing.current = false
    updateUserVipModels()
  }

  return { draw, prize, close: () => setPrize(undefined) }
}
