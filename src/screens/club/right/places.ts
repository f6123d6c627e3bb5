import { type Id, sameId } from '@/api/records'
import type { IUserEquity } from '@/api/rights'

export interface Place {
  id: Id
  /** A plate, or the phone number of a friend; undefined while the place is free. */
  holder?: string
}

/** A right for one car is in use once it has a plate. Of several places, each is in use once it has a user. */
const isHeld = ({ carNo, userId }: IUserEquity, isOnly: boolean) => (isOnly ? !!carNo : !!userId)

/** The first place is the driver's own, shown by its plate; friends are known by their phone numbers. */
export const placesOf = (slots: IUserEquity[]): Place[] =>
  slots.map((slot, index) => {
    const { id, carNo, mobile } = slot
    const holder = (index === 0 ? carNo || mobile : mobile || carNo) || '已使用'
    return { id, holder: isHeld(slot, slots.length === 1) ? holder : undefined }
  })

/** Only the owner of a right can give its places away. */
export function placeToGive(slots: IUserEquity[], userId: Id | undefined) {
  if (!sameId(slots[0]?.ownerUserId, userId)) return undefined
  return slots.find(slot => !slot.userId)?.id
}
