import { useState } from 'react'
import { dataOf, listOf } from '@/api/answer'
import { queryEvaluationApi, queryGradeConfigApi } from '@/api/evaluation'
import { PageNotice } from '@/components/lazy/PageNotice'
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
  const items = (await listOf(queryGradeConfigApi())).map(({ id, name }) => ({ gradeId: String(id), name }))
  if (!items.length) throw new Error('no grades')
  return items
}

/** The driver says how the wash is, also while it goes on. */
export default function MicroEvaluatePage() {
  const { orderId = '' } = usePageParams()
  const { order, failure, look, progress, onStopped } = useRunningOrder(orderId)
  const items = useLoad('items', readItems)
  const close = useClosePage()
  // a wash that was over at the beginning has nothing to follow
  const [follows, setFollows] = useState<boolean>()
  if (order && follows === undefined) setFollows(isServing(order))

  const station = useOrderStation(follows ? order?.factoryNo : undefined)

  const closeIfSaved = async () => {
    if (await dataOf(queryEvaluationApi({ orderId })).catch(() => null)) close()
  }

  const problem = items.failed
    ? { title: '评价项加载失败', run: items.reload }
    : !order && failure
      ? { title: failure, run: look }
      : undefined

  if (!orderId) return <PageNotice cause="notFound" title="订单获取异常" />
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
      {problem && <StateView cause="offline" title={problem.title} action={{ text: '重试', run: problem.run }} />}
      {!problem && items.data && order && (
        <EvaluationForm
          orderId={orderId}
          factoryId={order.factoryId}
          items={items.data}
          onSaved={close}
          onRefused={closeIfSaved}
        />
      )}
      {!problem && !(items.data && order) && (
        <Card title="对本次服务进行评价">
          <Skeleton width={319} height={132} />
        </Card>
      )}
    </div>
  )
}
