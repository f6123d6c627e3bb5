/*
 * Shows the rights of a member level as a grid in which each right opens its own page. Until the
 * rights have arrived it shows a skeleton, or the failure if there was one. The same list serves
 * each level: held rights are told apart by comparing levels.
 */
import type { ILevelRight, IVipLevelInfo } from '@/api/member'
import { StateView } from '@/components/parts/StateView'
import { AppImage } from '@/components/pictures/AppImage'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { pages } from '@/constants/pages'
import type { Load } from '@/loading/useLoad'
import { reaches } from '@/models/memberLevel'
import { navigateTo } from '@/platform/navigation'
import styles from './level.module.css'

interface LevelRightsProps {
  /**
   * The level of the card in view, which needn't be the member's own.
   */
  level: IVipLevelInfo
  rights: Load<ILevelRight[]>
}

export function LevelRights({ level, rights }: LevelRightsProps) {
  if (!rights.data)
    return rights.failed ? (
      <StateView cause={rights} title="会员权益加载失败" isPart />
    ) : (
      <div className={styles.waiting}>
        <Skeleton width={120} height={22} />
        <Skeleton width={343} height={160} />
      </div>
    )
  // Measured against the card in view: for a member of level 2 who looks at level 3, the rights of
  // level 3 count as held.
  const isHeld = (right: ILevelRight) => reaches(level.level, right.level)
  // Here the member's own level counts, so that member reads 可享 (can have) instead of 已享 (has).
  const has = reaches(level.currentLevel, level.level) ? '已' : '可'
  return (
    <>
      <h2>
        {level.vipName}权益
        <small>
          （{has}享{rights.data.filter(isHeld).length}项会员权益）
        </small>
      </h2>
      <ul className={styles.rights}>
        {rights.data.map(right => (
          <li key={right.id}>
            <button
              type="button"
              className={isHeld(right) ? styles.held : undefined}
              onClick={() => navigateTo(pages.club.levelRight({ id: right.id }))}
            >
              <AppImage src={isHeld(right) ? right.validIcon : right.invalidIcon} mode="aspectFit" />
              <span>{right.name}</span>
            </button>
          </li>
        ))}
      </ul>
    </>
  )
}
