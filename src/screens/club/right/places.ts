import { type Id, sameId } from '@/api/records'
import type { IUserEquity } from '@/api/rights'

export interface Place {
  id: Id
  /** Whose car has it: a plate, or a friend's phone. Nobody's without it. */
  holder?: string
}

/** One place alone is taken by its car; of several each is taken by whoever has it. */
const isHeld = ({ carNo, userId }: IUserEquity, isOnly: boolean) => (isOnly ? !!carNo : !!userId)

/** The first place is the viewer's own, also where it was a gift; of the others they know the phone. */
export const placesOf = (slots: IUserEquity[]): Place[] =>
  slots.map((slot, index) => {
    const { id, carNo, mobile } = slot
    const holder = (index === 0 ? carNo || mobile : mobile || carNo) || '已使用'
    return { id, holder: isHeld(slot, slots.length === 1) ? holder : undefined }
  })

/** The place that the buyer of a right may give away. */
export function placeToGive(slots: IUserEquity[], userId: Id | undefined) {
  if (!sameId(slots[0]?.ownerUserId, userId)) return undefined
  return slots.find(slot => !slot.userId)?.id
}
