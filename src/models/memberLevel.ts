/*
 * Reads the member's points and level from the store.
 */
import type { LevelLook } from '@/api/member'
import { useSelector } from './useSelector'

export const useBubbles = () =>
  useSelector(({ vipModel }) => (vipModel.isMemberKnown ? vipModel.userVipInfo.currentPoint : undefined))

/**
 * An unknown value reaches nothing; an equal one does, so 3 reaches level 3.
 */
export const reaches = (own: number | undefined, level: number | undefined) =>
  own !== undefined && level !== undefined && level <= own

/**
 * One shared object, so the look keeps its identity between renders.
 */
const plain: LevelLook = {}

export function useMemberLevel() {
  const level = useSelector(({ vipModel: { userVipInfo, vipInfoList } }) =>
    vipInfoList.find(({ level }) => level === userVipInfo.currentLevel),
  )
  return { level, look: level?.vipCardConfig ?? plain }
}
