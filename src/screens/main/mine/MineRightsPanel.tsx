/*
 * Shows the driver's two kinds of washing rights side by side, with the remaining days and one
 * button each, and below them a banner for the monthly card. The rights arrive from the parent as
 * Belonging values, so each half must tell apart unknown, none, failed and present. Right draws
 * one half, and actionOf picks the text and the effect of its button. Apart from the retry, the
 * buttons of a half open their targets through openForDriver.
 */
import { IconCar } from '@tabler/icons-react'
import type { IUserEquity } from '@/api/rights'
import { Card } from '@/components/parts/Card'
import { AppImage } from '@/components/pictures/AppImage'
import { pages } from '@/constants/pages'
import { useMemberLevel } from '@/models/memberLevel'
import { useSelector } from '@/models/useSelector'
import { openMonthlyCard } from './MonthlyCardStrip'
import styles from './mine.module.css'
import { openForDriver } from './openForDriver'
import type { Belonging } from './useBelongings'

interface MineRightsPanelProps {
  selfWash: Belonging<IUserEquity>
  smooth: Belonging<IUserEquity>
  /**
   * MyCenter passes its pull function, so a retry in one half reads all belongings again, not just
   * the failed one.
   */
  onReload: () => void
}

/**
 * One address for two uses: the cover button and the action button of the self-wash half both lead
 * here. The other half has a list and a separate place to use the right.
 */
const selfWashRights = pages.club.rights({ type: 2 })

export function MineRightsPanel({ selfWash, smooth, onReload }: MineRightsPanelProps) {
  // The banner needs both a monthly card entry here and a banner picture on the level.
  const hasCard = useSelector(({ vipModel }) => !!vipModel.userVipInfo.vipMonthlyCardInfo.length)
  const { level } = useMemberLevel()
  return (
    <Card className={styles.flat}>
      <div className={styles.halves}>
        <Right title="自助洗权益" right={selfWash} list={selfWashRights} use={selfWashRights} onReload={onReload} />
        <Right
          title="畅洗权益"
          right={smooth}
          list={pages.club.rights({ type: 1 })}
          use={pages.stations.nearby({ washSmooth: true })}
          onReload={onReload}
        />
      </div>
      {hasCard && level?.vipBannerUrl && (
        <button type="button" className={styles.banner} aria-label="会员月卡" onClick={openMonthlyCard}>
          <AppImage src={level.vipBannerUrl} />
        </button>
      )}
    </Card>
  )
}

interface RightProps {
  title: string
  right: Belonging<IUserEquity>
  list: string
  use: string
  onReload: () => void
}

/** If the rights can't be read, nothing is sold: the driver may have the right already. */
function actionOf({ right, use, onReload }: RightProps) {
  if (right === 'failed') return { text: '重试', run: onReload }
  // Covers null and a right without an id. Undefined doesn't get here, because Right asks for an
  // action only once the answer is known.
  if (!right?.id) return { text: '去购买', run: () => openForDriver(pages.mall.shelf()) }
  // Only the text depends on the days: 12 left gives 去查看, 0 or no number gives 去购买, and both open
  // the same address.
  return { text: right.remainDays ? '去查看' : '去购买', run: () => openForDriver(use) }
}

/**
 * Days show as they are, so 0 appears as 0, while a missing right or number appears as a dash.
 */
function Right(props: RightProps) {
  const { look } = useMemberLevel()
  const { title, list } = props
  // The word 'failed' is taken out first, so that the fields below are read from a real right or
  // from nothing.
  const right = props.right === 'failed' ? undefined : props.right
  // No button while the right is still unknown, so a driver isn't sent to buy before the answer is
  // in.
  const action = props.right === undefined ? undefined : actionOf(props)
  return (
    <div className={styles.half}>
      {right?.id && (
        <button type="button" className={styles.cover} aria-label={title} onClick={() => openForDriver(list)} />
      )}
      <p className={styles.title}>
        {title}
        {right?.carNo && (
          <small className={styles.plate}>
            <IconCar aria-hidden />
            {right.carNo}
          </small>
        )}
      </p>
      <div className={styles.amount}>
        {props.right === 'failed' ? (
          <p>加载失败</p>
        ) : (
          <p>
            <b>{right?.remainDays ?? '-'}</b>天
          </p>
        )}
        {action && (
          <button type="button" style={{ color: look.btnColor ?? '#464646' }} onClick={action.run}>
            {action.text}
          </button>
        )}
      </div>
    </div>
  )
}
