/*
 * Lets a driver evaluate a wash, even while it is still running. The order is read once; if it is
 * being served, or couldn't be read, the page follows it live and shows its progress above the
 * form. The form itself needs both an order and the grade items, and closes the page when it has
 * saved.
 */
import { dataOf } from '@/api/answer'
import { queryGradeConfigApi } from '@/api/evaluation'
import { getWashorderDetailAPI } from '@/api/washOrders'
import { NoOrder } from '@/components/order/NoOrder'
import { Card } from '@/components/parts/Card'
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { useLoad } from '@/loading/useLoad'
import { useClosePage, usePageParams } from '@/platform/page'
import { isServing } from '@/running/washProgress'
import { ServiceProgressCard } from '../running/ServiceProgressCard'
import { useOrderStation } from '../running/useOrderMachine'
import { useRunningOrder } from '../running/useRunningOrder'
import { EvaluationForm } from './EvaluationForm'

async function readItems() {
  const items = ((await dataOf(queryGradeConfigApi())) ?? []).map(({ id: gradeId, name }) => ({ gradeId, name }))
  // Without items there would be nothing to grade, so an empty or missing list becomes a failed
  // load with its own error view.
  if (!items.length) throw new Error('no grades')
  return items
}

export default function MicroEvaluatePage() {
  const { orderId = '' } = usePageParams()
  const found = useLoad(orderId || undefined, () => dataOf(getWashorderDetailAPI({ orderId })))
  // a wash that had ended before the page opened doesn't change any more; an order that can't be read may still run
  const follows = found.failed || (!!found.data && isServing(found.data))
  // The order read at the start stands in until the live one arrives, and remains the only one
  // when nothing is followed.
  const { order = found.data, progress, onStopped } = useRunningOrder(follows ? orderId : undefined)
  const station = useOrderStation(follows ? order?.factoryNo : undefined)
  const items = useLoad('items', readItems)
  const close = useClosePage()

  // Without an order number nothing is there to load, so that case can't wait for the load to
  // settle.
  if (!order && (found.settled || !orderId)) return <NoOrder failure={found.failure} retry={found.reload} />
  return (
    <div className="column">
      {order && follows && (
        <ServiceProgressCard
          order={order}
          progress={progress}
          stationNum={station?.factoryDevice.stationNum}
          onStopped={onStopped}
        />
      )}
      {items.failed && <StateView cause={items} title="评价项加载失败" />}
      {items.data && order && (
        <EvaluationForm orderId={orderId} factoryId={order.factoryId} items={items.data} onSaved={close} />
      )}
      {!items.failed && !(items.data && order) && (
        <Card title="对本次服务进行评价">
          <Skeleton width={319} height={132} />
        </Card>
      )}
    </div>
  )
}
