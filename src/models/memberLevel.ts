import { useMemo } from 'react'
import type { IVipLevelInfo } from '@/api/member'
import { completePictures } from '@/api/pictures'
import { useSelector } from './useSelector'

/** How the operator wants a level to look: colours, addresses of pictures and gradients as in a style sheet. */
export interface LevelLook {
  color?: string
  cardBg?: string
  cardTagBg?: string
  cardTagColor?: string
  cardProgressGradient?: string
  cardTopBg?: string
  topGradient?: string
  monthlyCardBg?: string
  btnColor?: string
  cardBtnBg?: string
  cardBtnColor?: string
  homeImg?: string
}

/** A text that can't be read counts as none. */
export function readLevelLook({ vipCardConfig }: Partial<IVipLevelInfo> = {}): LevelLook {
  try {
    return completePictures(JSON.parse(vipCardConfig || '{}')) ?? {}
  } catch {
    return {}
  }
}

/** What the member can spend at the club; unknown until it was read. */
export const useBubbles = () =>
  useSelector(({ vipModel }) => (vipModel.isMemberKnown ? (vipModel.userVipInfo.currentPoint ?? undefined) : undefined))

/** The record of the member's level, and its look. */
export function useMemberLevel() {
  const level = useSelector(({ vipModel: { userVipInfo, vipInfoList } }) =>
    vipInfoList.find(({ level }) => Number(level) === Number(userVipInfo.currentLevel)),
  )
  return { level, look: useMemo(() => readLevelLook(level), [level]) }
}
