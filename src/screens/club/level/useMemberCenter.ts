/*
 * Holds the data of the member centre and the choice of the card in view. The member and the
 * levels go into vipModel and are read from there, while rights and products stay in their own
 * loads. Each load is keyed by the user, so another user gets fresh data.
 */
import { useEffect, useState } from 'react'
import { listOf } from '@/api/answer'
import { getVipProductList } from '@/api/mall'
import { autoSaveTicketApi, getVipRightsApi } from '@/api/member'
import { enum_shelf } from '@/constants/mall'
import { useLoad } from '@/loading/useLoad'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'

async function loadMember() {
  const dispatch = getDispatch()
  const [member, levels] = await Promise.all([
    dispatch({ type: 'vipModel/getUserVipInfo' }),
    dispatch({ type: 'vipModel/getVipInfoList' }),
  ])
  // The dispatches may end without a result instead of throwing; the error makes useLoad count
  // that as a failure.
  if (!member || !levels) throw new Error('no member')
  return true
}

export function useMemberCenter() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const { userVipInfo, vipInfoList: levels, isMemberKnown } = useSelector(({ vipModel }) => vipModel)
  const key = userId || undefined
  const member = useLoad(key, loadMember)
  const rights = useLoad(key, () => listOf(getVipRightsApi()))
  const products = useLoad(key, () => listOf(getVipProductList({ platformType: enum_shelf.washesForPoints })))
  useEffect(() => {
    // Runs once for each user, in the background; a failure goes unnoticed by the page.
    if (key) autoSaveTicketApi().catch(() => undefined)
  }, [key])

  // findIndex gives -1 for a level that isn't in the list, which becomes the first card.
  const own = Math.max(
    0,
    levels.findIndex(({ level }) => level === userVipInfo.currentLevel),
  )
  // when the member reaches another level, the page shows the card of that level
  const standing = `${userVipInfo.currentLevel}/${levels.length}`
  const [picked, setPicked] = useState({ standing, index: own })
  // A pick counts only for the standing it was made in: card 2 picked at '1/4' is dropped when the
  // standing becomes '2/4'. The length check keeps the index inside the list.
  const index = picked.standing === standing && picked.index < levels.length ? picked.index : own

  return {
    isKnown: isMemberKnown && (!!member.data || levels.length > 1),
    hasFailed: member.failed,
    failure: member.failure,
    levels,
    own,
    index,
    level: levels[index],
    pick: (next: number) => setPicked({ standing, index: next }),
    rights,
    products,
    // The rights are left out, as an exchange doesn't change them.
    reload() {
      member.reload()
      products.reload()
    },
  }
}
