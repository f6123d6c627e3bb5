import type { RightsItem } from '@/api/machineInfo'

/** The `equitiesId` of a right for one plate. Higher numbers are rights of a merchant's members. */
const PLATE_RIGHT = 3
/** The `equitiesId` of unlimited washes under a gantry, for one plate. */
export const SMOOTH_RIGHT = 2

const UNBOUND: readonly unknown[] = ['UN_SEND_OR_UNBOUND', 'UNBOUND_CAR_NO']

export const showsMember = (offered: RightsItem[]) => offered.some(({ equitiesId = 0 }) => equitiesId >= PLATE_RIGHT)

/** Finds the right of a merchant's member who would wash for nothing if the plate were bound to it. */
export function memberRightToBind(offered: RightsItem[], plate: string) {
  if (!plate || offered.some(({ isUseful }) => isUseful)) return undefined
  return offered.find(
    ({ equitiesId = 0, disableUsedCode }) => equitiesId > PLATE_RIGHT && UNBOUND.includes(disableUsedCode),
  )
}

/** Finds a right that could pay for this wash if it had a plate, so that the driver is asked before paying. */
export function plateRightToBind(offered: RightsItem[], plate: string, chosen?: RightsItem, kind = PLATE_RIGHT) {
  if (!plate || chosen?.payType) return undefined
  const right = offered.find(({ equitiesId, carNo }) => equitiesId === kind && !carNo)
  return right?.userEquitiesId && right.disableUsedCode !== 'USE_TIMES_LIMIT' ? right : undefined
}
