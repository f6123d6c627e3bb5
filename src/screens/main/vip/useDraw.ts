/*
 * Runs a lottery draw from the check of the balance to the prize. A draw starts only if bubbles
 * and activity are loaded and sufficient. A lost answer is settled by comparing the balance before
 * and after, and the member data is refreshed at the end either way.
 */
import { useRef, useState } from 'react'
import type { IInviteActivity } from '@/api/activities'
import { lotteryApi } from '@/api/activities'
import { dataOf, failureText, wasRefused } from '@/api/answer'
import { readBubbles } from '@/buying/pointOrder/spending'
import { useBubbles } from '@/models/memberLevel'
import { updateUserVipModels } from '@/models/memberRefresh'
import { showLoading, showToast } from '@/platform/dialogs'

export const COST = 10

interface Lottery {
  data?: IInviteActivity | null
  reload: () => void
}

/**
 * Returns the reason why no draw can start, or undefined if one can. The balance is checked first,
 * so 8 bubbles read as too few even while the activity is still loading.
 */
export function obstacle(bubbles: number | undefined, activity?: IInviteActivity | null) {
  if (bubbles === undefined) return '泡泡还没有加载，请稍后再试'
  if (bubbles < COST) return '泡泡不足~'
  if (activity === undefined) return '抽奖活动还没有加载，请稍后再试'
  return activity?.activityId ? undefined : '当前无抽奖活动～'
}

export function useDraw({ data: activity, reload }: Lottery) {
  const bubbles = useBubbles()
  const [prize, setPrize] = useState<{ prizePic?: string }>()
  // A ref changes at once, so a second tap is stopped even before the next render.
  const drawing = useRef(false)

  async function draw() {
    if (drawing.current) return
    const reason = obstacle(bubbles, activity)
    if (reason || !activity) {
      showToast(reason)
      // Whatever was missing is requested again, so that a later tap can succeed.
      if (bubbles === undefined) updateUserVipModels()
      if (!activity) reload()
      return
    }
    drawing.current = true
    const endLoading = showLoading('正在抽奖...')
    let before: number | undefined
    try {
      // Read afresh, because the balance held in the app may be out of date and would spoil the
      // comparison below. If this reading fails, no draw has been sent.
      before = await readBubbles()
      const won = await dataOf(lotteryApi({ activityId: activity.activityId }))
      endLoading()
      setPrize(won ?? {})
    } catch (failure) {
      // the answer may be lost although the service has drawn a prize: then the number of bubbles has changed
      const isDrawn =
        before !== undefined && !wasRefused(failure) && (await readBubbles().catch(() => before)) !== before
      endLoading()
      // With 30 bubbles before and 20 after, the draw counts as done and the dialog opens without
      // a picture. If the second reading fails too, it falls back to the first number, and the
      // failure is shown.
      if (isDrawn) setPrize({})
      else showToast(failureText(failure))
    }
    drawing.current = false
    updateUserVipModels()
  }

  return { draw, prize, close: () => setPrize(undefined) }
}
