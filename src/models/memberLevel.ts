import type { LevelLook } from '@/api/member'
import { useSelector } from './useSelector'

/** What the member can spend at the club; unknown until it was read. */
export const useBubbles = () =>
  useSelector(({ vipModel }) => (vipModel.isMemberKnown ? vipModel.userVipInfo.currentPoint : undefined))

/** Whether somebody at a level has what another one gives. */
export const reaches = (own: number | undefined, level: number | undefined) =>
  own !== undefined && level !== undefined && level <= own

const plain: LevelLook = {}

/** The record of the member's level, and its look. */
export function useMemberLevel() {
  const level = useSelector(({ vipModel: { userVipInfo, vipInfoList } }) =>
    vipInfoList.find(({ level }) => level === userVipInfo.currentLevel),
  )
  return { level, look: level?.vipCardConfig ?? plain }
}
