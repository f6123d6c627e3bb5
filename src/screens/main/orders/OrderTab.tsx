/*
 * Shows the driver's orders, one kind at a time, under a row of tabs. The chosen kind picks its
 * texts, page size and loader from orderKinds, and usePagedList does the paging. OrderCard then
 * picks the card that fits the item. When the driver comes back to the list, only the orders that
 * may have changed are read again.
 */
import { useRef, useState } from 'react'
import { failureText } from '@/api/answer'
import { LongList } from '@/components/list/LongList'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { StateView } from '@/components/parts/StateView'
import { Tabs } from '@/components/parts/Tabs'
import { enum_tab_type } from '@/constants/tabs'
import { usePagedList } from '@/loading/usePagedList'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { usePageInFront } from '@/platform/page'
import { useReturn } from '@/platform/useReturn'
import { GiftOrderItem } from './GiftOrderItem'
import { isUnderWay, type Order, type OrderKind, orderKinds } from './orderKinds'
import styles from './orders.module.css'
import { ProductOrderCard } from './ProductOrderCard'
import { RefuelOrderCard } from './RefuelOrderCard'
import { WashOrderCard } from './WashOrderCard'

/**
 * The kinds name their id differently. Paging, React keys and the note of the opened order must
 * all use this function, or they would no longer match.
 */
const idOf = ({ order }: Order) => ('orderId' in order ? order.orderId : order.id)

/**
 * The tabs stand in the order in which orderKinds lists its entries.
 */
const tabs = (Object.keys(orderKinds) as OrderKind[]).map(key => ({ key, label: orderKinds[key].label }))

export default function OrderTab() {
  // The choice is also the key of OrderList, so another tab mounts a fresh list and no items or
  // opened order carry over.
  const [chosen, choose] = useState<OrderKind>('wash')
  return (
    <div className={styles.tab}>
      <h1 className={styles.title}>订单</h1>
      <Tabs tabs={tabs} chosen={chosen} onChoose={choose} />
      <div className={styles.list} role="tabpanel" aria-label={orderKinds[chosen].label}>
        <OrderList key={chosen} kind={chosen} />
      </div>
    </div>
  )
}

function OrderList({ kind }: { kind: OrderKind }) {
  // The phone falls back to an empty string because the loaders expect a string.
  const { userId, phone = '' } = useSelector(({ userModel }) => userModel.userInfo)
  const { load, pageSize, empty, start, endText, failure } = orderKinds[kind]
  const list = usePagedList(
    query =>
      load(query, phone).catch(reason => {
        // Shows the reason and throws it on, because the paged list has to learn of the failure
        // too.
        showToast(failureText(reason, failure))
        throw reason
      }),
    { pageSize, keyOf: idOf, of: userId, ready: !!userId },
  )
  // A ref, since noting the opened order needs no new render.
  const opened = useRef<unknown>(undefined)
  // running orders may have changed while another page was open, and the opened one may have been evaluated
  const isChosen = useSelector(({ bottomTabModel }) => bottomTabModel.currentTabItem.value === enum_tab_type.order)
  // Both conditions count, so coming back from another page and coming back from another bottom
  // tab each trigger it. Finished orders that weren't opened are left as they are.
  useReturn(usePageInFront() && isChosen, () => list.reread(item => idOf(item) === opened.current || isUnderWay(item)))
  return (
    <PagedScrollView
      list={list}
      refresherEnabled
      threshold={100}
      endText={endText}
      empty={
        <StateView
          cause="empty"
          title={empty}
          detail={kind === 'wash' ? endText : undefined}
          action={{ text: start.text, run: () => navigateTo(start.address) }}
          isPart
        />
      }
    >
      <LongList>
        {list.items.map(item => (
          <div
            key={idOf(item)}
            onClickCapture={() => {
              // Noted in the capture phase, before the card's own handler opens a page. This
              // covers each button in the card without the cards knowing about it.
              opened.current = idOf(item)
            }}
          >
            <OrderCard {...item} />
          </div>
        ))}
      </LongList>
    </PagedScrollView>
  )
}

/**
 * The check on kind also narrows the type of the order. What remains at the end is a coupon.
 */
function OrderCard(item: Order) {
  if (item.kind === 'wash') return <WashOrderCard order={item.order} />
  if (item.kind === 'halvo') return <RefuelOrderCard order={item.order} state={item.state} />
  return item.kind === 'gift' ? <GiftOrderItem order={item.order} /> : <ProductOrderCard order={item.order} />
}
