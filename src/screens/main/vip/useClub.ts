/*
 * Gathers what the club tab shows: goods, day of membership, banner and lottery. Each part is a
 * load of its own, so one can fail or settle without the others. Visibility drives the refreshes,
 * and the parent must pass it in.
 */
import { useEffect } from 'react'
import { getInviteActivity } from '@/api/activities'
import { dataOf, listOf } from '@/api/answer'
import { getVipProductList } from '@/api/mall'
import { getHomePageApi } from '@/api/system'
import { microGetUserInfoApi } from '@/api/user'
import { enum_shelf } from '@/constants/mall'
import { useLoad } from '@/loading/useLoad'
import { updateUserVipModels } from '@/models/memberRefresh'
import { useReturn } from '@/platform/useReturn'
import { memberDay } from './membership'

const BANNER = { position: '1', type: '7', lat: 0, lng: 0 }

/**
 * A member without a creation time counts from now, which gives day 1.
 */
async function loadDay() {
  const member = await dataOf(microGetUserInfoApi())
  return memberDay(member?.createTime, Date.now())
}

export function useClub(inSight: boolean) {
  const goods = useLoad('goods', () => listOf(getVipProductList({ platformType: enum_shelf.club })))
  const day = useLoad('day', loadDay)
  const banner = useLoad('banner', async () => (await listOf(getHomePageApi(BANNER)))[0])
  // Null means loaded but without an activity, while undefined means not loaded yet. The draw
  // relies on this difference to pick its message.
  const lottery = useLoad('lottery', async () => (await listOf(getInviteActivity({ type: 'LOTTERY' })))[0] ?? null)

  useEffect(() => {
    if (inSight) updateUserVipModels()
  }, [inSight])
  // All four parts are read again on a return, including those that had failed.
  useReturn(inSight, () => {
    for (const part of [goods, day, banner, lottery]) part.reload()
  })

  return { goods, day: day.data, banner, lottery }
}
