/*
 * Shows the points balance and a button that leads to the goods they can be exchanged for.
 */
import { IconChevronRight } from '@tabler/icons-react'
import { Bubbles } from '@/components/parts/Bubbles'
import { VIP_TAB_ITEM } from '@/constants/tabs'
import { useBubbles } from '@/models/memberLevel'
import { getDispatch } from '@/models/storeFactory'
import styles from './header.module.css'

/**
 * Only shown as the amount in the button's text; it isn't compared with the balance.
 */
const FROM = 50

/**
 * Changes the bottom tab instead of opening a page. The tab item is copied, so the query doesn't
 * stick to the shared constant.
 */
const openGoods = () =>
  getDispatch()({
    type: 'bottomTabModel/changeTab',
    payload: { currentTabItem: { ...VIP_TAB_ITEM, query: { target: 'goods' } } },
  })

export function PointsRow() {
  return (
    <div className={styles.points}>
      <b className={styles.balance}>
        <Bubbles amount={useBubbles()} />
      </b>
      <button type="button" onClick={openGoods}>
        <span>
          <Bubbles amount={FROM} />
          开启好礼兑换
        </span>
        <b>立即兑换</b>
        <IconChevronRight aria-hidden />
      </button>
    </div>
  )
}
