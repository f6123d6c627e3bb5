import type { RightsItem } from '@/api/machineInfo'

/** Kinds of rights: this one belongs to a plate, those above it to a merchant's members. */
const PLATE_RIGHT = 3
/** Unlimited washes under a gantry, for one plate. */
export const SMOOTH_RIGHT = 2

const UNBOUND: readonly unknown[] = ['UN_SEND_OR_UNBOUND', 'UNBOUND_CAR_NO']

export const showsMember = (offered: RightsItem[]) => offered.some(({ equitiesId = 0 }) => equitiesId >= PLATE_RIGHT)

/** A merchant's member who would wash for nothing if only the plate were bound. */
export function memberRightToBind(offered: RightsItem[], plate: string) {
  if (!plate || offered.some(({ isUseful }) => isUseful)) return undefined
  return offered.find(
    ({ equitiesId = 0, disableUsedCode }) => equitiesId > PLATE_RIGHT && UNBOUND.includes(disableUsedCode),
  )
}

/** A right that could pay for this wash once it has a plate; asked for before money is taken. */
export function plateRightToBind(offered: RightsItem[], plate: string, chosen?: RightsItem, kind = PLATE_RIGHT) {
  if (!plate || chosen?.payType) return undefined
  const right = offered.find(({ equitiesId, carNo }) => equitiesId === kind && !carNo)
  return right?.userEquitiesId && right.disableUsedCode !== 'USE_TIMES_LIMIT' ? right : undefined
}
