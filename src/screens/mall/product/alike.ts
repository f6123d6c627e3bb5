import type { IPackageCoupon } from '@/api/mall'

/** What a driver can tell coupons apart by. */
const faceOf = ({ templateId: _, ticketId: __, ...coupon }: IPackageCoupon) => JSON.stringify(coupon)

/** Coupons that are the same to the driver stand once, with their number. */
export function alike(coupons: IPackageCoupon[]) {
  const groups = new Map<string, { coupon: IPackageCoupon; pieces: number }>()
  for (const coupon of coupons) {
    const face = faceOf(coupon)
    groups.set(face, { coupon: groups.get(face)?.coupon ?? coupon, pieces: (groups.get(face)?.pieces ?? 0) + 1 })
  }
  return [...groups.values()]
}
