/*
 * Draws the card of one member level in the colours and pictures of its configuration. standingOf
 * compares the level with the member's own, and the result decides the text: passed, still ahead,
 * or the current level with bubbles and, if known, a bar of growth.
 */
import type { IVipLevelInfo } from '@/api/member'
import { Bubbles } from '@/components/parts/Bubbles'
import { gradientColors } from '@/components/pictures/GradientView'
import { pictured } from '@/components/pictures/pictured'
import { standingOf } from './levelCard'
import styles from './levelCard.module.css'

/**
 * Stands in when the configuration has no gradient for the bar. It goes through gradientColors
 * like a configured one, and the colours are then set into a new gradient.
 */
const GREY = 'linear-gradient(90deg, #B2B2B2 0%, #797979 100%);'

export function LevelCard({ data }: { data: IVipLevelInfo }) {
  const look = data.vipCardConfig
  // Growth exists only on the member's own level, so the bar can't appear on the other cards. A
  // percent of 60 fills 60% of its width.
  const standing = standingOf(data)
  const gift = `可享${data.vipName}晋级好礼`
  return (
    <article className={styles.card} style={{ color: look.color, ...pictured(look.cardBg) }}>
      {standing.at === 'own' && (
        <span className={styles.tag} style={{ background: look.cardTagBg, color: look.cardTagColor }}>
          当前等级
        </span>
      )}
      <h2>{data.vipName}</h2>
      {standing.at === 'passed' && <p>你已超越该等级</p>}
      {standing.at === 'ahead' && (
        <>
          <p>
            成长值进度达到{standing.from ?? '--'}晋级{data.vipName}
          </p>
          <p className={styles.foot}>{gift}</p>
        </>
      )}
      {standing.at === 'own' && (
        <>
          <strong>
            <Bubbles amount={data.currentPoint} />
          </strong>
          <p>{gift}</p>
          {standing.growth && (
            <div className={styles.foot}>
              <p className={styles.growth}>
                <span>成长值{standing.growth.now}</span>
                <span>{standing.growth.left}</span>
              </p>
              <div className={styles.bar}>
                <i
                  style={{
                    width: `${standing.growth.percent}%`,
                    background: `linear-gradient(90deg, ${gradientColors(look.cardProgressGradient ?? GREY)})`,
                  }}
                />
              </div>
            </div>
          )}
        </>
      )}
    </article>
  )
}
