/*
 * Draws the bars on the main page that lead back to a machine at work. A machine on its way back
 * to its place has its own bar, whether or not anybody is signed in. For a signed-in driver the
 * latest wash is polled, and its state and sku choose between a bar with progress and emergency
 * stop and a plain link. If no wash is being served, a search for another machine at work takes
 * its place.
 */
import { useState } from 'react'
import { dataOf } from '@/api/answer'
import { getWashorderDetailAPI, getWashorderLastAPI, type WashOrderDetail } from '@/api/washOrders'
import { SERVICE_TIME } from '@/constants/orders'
import { pages } from '@/constants/pages'
import { enum_wash_model, enum_wash_sku } from '@/constants/products'
import { useReading } from '@/loading/useReading'
import { followWash, mayStart } from '@/machine/order/washPurchase'
import { findMachinePage } from '@/machine/state/atWork'
import { checkHomings, knownHomings, lastHoming } from '@/machine/state/homing'
import { useMachineBar } from '@/machine/state/machineBars'
import { useSelector } from '@/models/useSelector'
import { navigateTo } from '@/platform/navigation'
import { usePoll } from '@/platform/timing'
import { EmergencyStop } from '@/running/EmergencyStop'
import { inBayServiceAddress } from '@/running/inBay'
import { offerHotLine } from '@/running/offerHotLine'
import { ProgressRing } from '@/running/ProgressRing'
import { useWashWatch } from '@/running/useWashWatch'
import { isServing, timeShare } from '@/running/washProgress'
import styles from './running.module.css'

/**
 * Milliseconds between two readings of the wash, and between two searches for another machine.
 */
const EVERY = 10_000
/**
 * Milliseconds between two checks while at least one machine is still homing.
 */
const HOMING = 4000

/**
 * A sku that is not listed gives undefined, and MachineWash then falls back to the normal mode.
 */
const modes: Record<string, keyof typeof SERVICE_TIME | undefined> = {
  [enum_wash_sku.SKU_BETTER]: enum_wash_model.MODEL_BETTER,
  [enum_wash_sku.SKU_REGULAR]: enum_wash_model.MODEL_REGULAR,
  [enum_wash_sku.SKU_FAST]: enum_wash_model.MODEL_FAST,
}

/**
 * The user id is the key of LatestWash, so another driver gets a fresh watch and never the order
 * held for the one before.
 */
export function RunningWash() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const homing = useHoming()
  return (
    <>
      {homing && <WayBack text="洗车机复位中" address={homing.address} />}
      {userId ? <LatestWash key={userId} /> : null}
    </>
  )
}

/** A machine that the driver has sent back to its place, until it reports that it stands still. */
function useHoming() {
  const [homings, setHomings] = useState(knownHomings)
  usePoll(
    async left => {
      // The list is also read before the request, so the bar follows what is already known without
      // waiting for the answer.
      setHomings(knownHomings())
      await checkHomings()
      // The poll may have been left while the check was under way, and then the state must stay
      // untouched.
      if (!left()) setHomings(knownHomings())
    },
    homings.length > 0 ? HOMING : Number.POSITIVE_INFINITY,
  )
  return lastHoming(homings)
}

/** The wash that was running is followed to its end, even if the driver has ordered another one. */
async function findWash(known?: WashOrderDetail) {
  const latest = await dataOf(getWashorderLastAPI())
  if (latest) followWash(latest)
  // Say order 7 is being washed and order 8 has been bought but waits. The latest is 8, so the
  // details of 7 are read instead. Once 7 is no longer served, the next reading returns 8.
  if ((latest && isServing(latest)) || !known || !isServing(known)) return latest
  return dataOf(getWashorderDetailAPI({ orderId: known.orderId }))
}

function LatestWash() {
  // A failed reading, a wash in service and one that may still start are read again every 10
  // seconds. Otherwise the pace is infinite, so no further reading falls due.
  const { order, look } = useWashWatch(findWash, {
    pace: (known, failure) =>
      failure || (known && (isServing(known) || mayStart(known))) ? EVERY : Number.POSITIVE_INFINITY,
  })
  if (!order || !isServing(order)) return <OtherMachine />
  // The emergency stop belongs to the other skus. An order with SKU_A0SELF gets only a link to its
  // page, or nothing if no address can be made for it.
  if (order.orderContent?.skuId !== enum_wash_sku.SKU_A0SELF) return <MachineWash order={order} onStopped={look} />
  const address = inBayServiceAddress(order, order.factoryNo)
  return address ? <WayBack address={address} /> : null
}

function OtherMachine() {
  // The address is wrapped in an object, so a search that finds no page still yields data.
  const { data, read } = useReading(async () => ({ address: await findMachinePage() }))
  // a late payment may start a machine while this page is open
  usePoll(read, EVERY)
  return data?.address ? <WayBack address={data.address} /> : null
}

interface MachineWashProps {
  order: WashOrderDetail
  onStopped: () => void
}

function MachineWash({ order, onStopped }: MachineWashProps) {
  const mode = modes[order.orderContent?.skuId ?? ''] ?? enum_wash_model.MODEL_NORMAL
  // The share is computed from the order and the service time of its mode. It is rounded down for
  // display, so 99.9 still reads 99%.
  const progress = timeShare(order, SERVICE_TIME[mode])
  useMachineBar()

  // Calls the watch's look first, so that the order is looked at again after the stop, and then
  // offers the hot line.
  function offerHelp() {
    onStopped()
    offerHotLine()
  }
  return (
    <aside className={styles.bar} aria-label="正在洗车">
      <button
        type="button"
        className={styles.cover}
        aria-label="查看洗车进度"
        onClick={() => navigateTo(pages.orders.running({ orderId: order.orderId }))}
      />
      <ProgressRing className={styles.ring} progress={progress}>
        {Math.floor(progress)}%
      </ProgressRing>
      <p>
        <b>【{order.orderTitle}】</b>正在服务中
      </p>
      <EmergencyStop
        className={styles.stop}
        order={order}
        waiting={{ text: '正在关闭洗车机...', seconds: 3 }}
        onStopped={offerHelp}
      />
    </aside>
  )
}

/**
 * The default text serves both a wash with its own page and another machine at work; only the
 * homing bar passes its own words.
 */
function WayBack({ address, text = '您有一笔进行中订单' }: { address: string; text?: string }) {
  useMachineBar()
  return (
    <aside className={`${styles.bar} ${styles.order}`} aria-label={text}>
      <p>{text}</p>
      <button type="button" className={styles.look} data-every-other-tap onClick={() => navigateTo(address)}>
        查看
      </button>
    </aside>
  )
}
