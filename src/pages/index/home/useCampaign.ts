/*
 * Asks for the home campaign once the user id is known and the position search is over, then opens
 * the popup if there is one. The answer is kept in state, and its presence stops further requests.
 */
import { useState } from 'react'
import { type Campaign, getPopupApi } from '@/api/activities'
import { dataOf, failureText } from '@/api/answer'
import { enum_position } from '@/constants/app'
import { reportAction } from '@/models/reportAction'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { useLoad } from '@/platform/useLoad'
import type { HomePosition } from './useHomePosition'

const EVENT = 'home_act_dialog'

/** The campaign that greets the driver: asked for until there is an answer, and shown once. */
export function useCampaign({ location, outcome }: Pick<HomePosition, 'location' | 'outcome'>) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const [campaign, setCampaign] = useState<Campaign | null>()
  const [isOpen, open] = useState(false)
  // Undefined means not answered yet, null means answered with no campaign. Both null and a
  // campaign end the asking, while a failed request leaves undefined, so another user or outcome
  // can ask again.
  const waits = userId === undefined || outcome === 'pending' || campaign !== undefined

  useLoad(waits ? undefined : `${userId}/${outcome}`, async left => {
    // Without a position the request still goes out, with 0/0 as coordinates.
    const { lat, lng } = outcome === 'succeeded' ? location : { lat: 0, lng: 0 }
    try {
      const found = await dataOf(getPopupApi({ position: enum_position.HOME, lat, lng }))
      // An answer that comes after left() turns true must touch neither the state nor the popup.
      if (left()) return
      setCampaign(found ?? null)
      open(!!found)
    } catch (reason) {
      if (!left()) showToast(failureText(reason))
    }
  })

  function close(reason?: 'byUser') {
    open(false)
    if (reason) reportAction(EVENT, 'close', { id: campaign?.resourceId, name: campaign?.name })
  }
  return { ifShow: isOpen, actCouponInfo: campaign ?? undefined, toggleShow: close, trackName: EVENT }
}
