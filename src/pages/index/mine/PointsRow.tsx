/*
 * Shows the member's points beside a button that leads to the goods of the club tab. Until the
 * member is known a dash stands for the balance, so that an unloaded value is not taken for a real
 * one.
 */
import { IconChevronRight, IconCirclesFilled } from '@tabler/icons-react'
import { VIP_TAB_ITEM } from '@/constants/tabs'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import styles from './header.module.css'

/** What the cheapest of the club's goods costs. */
const FROM = 50

/**
 * Switches the tab through the store instead of navigating. The spread makes a new item, so the
 * query does not stick to the shared VIP_TAB_ITEM.
 */
const openGoods = () =>
  getDispatch()({
    type: 'bottomTabModel/changeTab',
    payload: { currentTabItem: { ...VIP_TAB_ITEM, query: { target: 'goods' } } },
  })

/** The points that the member can spend, and where. */
export function PointsRow() {
  const { userVipInfo, isMemberKnown } = useSelector(({ vipModel }) => vipModel)
  return (
    <div className={styles.points}>
      <span className={styles.balance}>
        <b>{isMemberKnown ? userVipInfo.currentPoint : '-'}</b>
        <IconCirclesFilled role="img" aria-label="泡泡" />
      </span>
      <button type="button" onClick={openGoods}>
        <span>
          {FROM}
          <IconCirclesFilled role="img" aria-label="泡泡" />
          开启好礼兑换
        </span>
        <b>立即兑换</b>
        <IconChevronRight aria-hidden />
      </button>
    </div>
  )
}
