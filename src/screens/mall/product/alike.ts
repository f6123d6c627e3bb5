/*
 * Merges coupons that differ in nothing but their ids into one entry with a count.
 */
import type { IPackageCoupon } from '@/api/mall'

const faceOf = ({ templateId: _, ticketId: __, ...coupon }: IPackageCoupon) => JSON.stringify(coupon)

export function alike(coupons: IPackageCoupon[]) {
  const groups = new Map<string, { coupon: IPackageCoupon; pieces: number }>()
  for (const coupon of coupons) {
    const face = faceOf(coupon)
    // The first coupon of a group stays its face, and the groups keep the order of first
    // appearance.
    groups.set(face, { coupon: groups.get(face)?.coupon ?? coupon, pieces: (groups.get(face)?.pieces ?? 0) + 1 })
  }
  return [...groups.values()]
}
