/*
 * Tells on one line where the product can be used and offers the step that fits: retry, locate,
 * open the map or scroll down to the coupons. The text comes from stationText once the list is
 * there, and the shared block below draws it in each state.
 */
import { IconChevronDown, IconChevronRight, IconMapPin } from '@tabler/icons-react'
import { openRightMap } from '@/components/rights/rightMap'
import styles from './product.module.css'
import { stationText } from './stationText'
import type { Reach } from './useReach'

interface StationBlockProps {
  reach: Reach
  productCode: string
  showCoupons: () => void
}

export function StationBlock({ reach, productCode, showCoupons }: StationBlockProps) {
  const { list, isRight, isLocated } = reach
  // While searching there is no "more" text, which disables the block, so the reload can be tapped
  // only after a failure.
  if (!list.data)
    return (
      <Block
        text={list.failed ? '可用站点加载失败' : '正在查找附近可用站点...'}
        more={list.failed ? '点击重试' : undefined}
        act={list.reload}
      />
    )
  const { text, more, note } = stationText(reach)
  const look = () => {
    reach.reportLook()
    showCoupons()
  }
  // The position comes first, since the other steps build on it. The arrow points down just for
  // the step that stays on this page, recognised by comparing the functions.
  const act = !isLocated ? reach.locate : isRight ? () => openRightMap(productCode) : look
  return <Block text={text} more={more} note={note} act={act} isBelow={act === look} />
}

interface BlockProps {
  text: string
  more?: string
  note?: string
  act: () => void
  isBelow?: boolean
}

const Block = ({ text, more, note, act, isBelow }: BlockProps) => {
  const Arrow = isBelow ? IconChevronDown : IconChevronRight
  return (
    <button type="button" className={styles.stations} disabled={!more} onClick={act}>
      <IconMapPin stroke={1.6} aria-hidden />
      <span>
        <b>{text}</b>
        {more && <span className={styles.more}>{more}</span>}
        {note && <small>{note}</small>}
      </span>
      {more && <Arrow className={styles.arrow} stroke={1.6} aria-hidden />}
    </button>
  )
}
