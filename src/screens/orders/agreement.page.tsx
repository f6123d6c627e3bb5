/*
 * Shows what the driver agreed to for an order: the unfit cars, the notice about loose parts and
 * the agreement itself. The records of the order are loaded once and searched by type, and each
 * one found adds its time or the seal. The texts on unfit cars and the agreement appear without
 * records, too.
 */
import { IconRosetteDiscountCheck } from '@tabler/icons-react'
import { type IOrderAgreeRecord, microGetOrderAgreeRecordApi } from '@/api/agreements'
import { listOf, wasRefused } from '@/api/answer'
import { AgreementDetail } from '@/components/agreement/AgreementDetail'
import { NoOrder } from '@/components/order/NoOrder'
import { StateView } from '@/components/parts/StateView'
import { AgreementType } from '@/constants/orders'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { navigateTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { getDateFormat } from '@/utils/dates'
import styles from './notes/notes.module.css'

const timeOf = ({ checkTime }: IOrderAgreeRecord) => getDateFormat(checkTime, 'Y/M/D H:I:S')

export default function MicroAgreementSignPage() {
  const { orderId = '' } = usePageParams()
  const load = useLoad(orderId || undefined, () => listOf(microGetOrderAgreeRecordApi({ orderId })))
  const { data, failure } = load
  // Takes the first record of a type, and finds nothing while the records are loading or if they
  // failed to load.
  const find = (type: number) => data?.find(record => record.type === type)
  // The two are treated differently: without seen only its time is missing, without old the whole
  // box is left out.
  const [seen, old] = [find(AgreementType.NOTSUPPORT), find(AgreementType.OLDCAR)]
  // Without an order id, or if the service refused, there is no order to speak of. Other failures
  // keep the page and only add a notice on top.
  if (!orderId || wasRefused(failure)) return <NoOrder failure={failure} retry={load.reload} />
  return (
    <div className={styles.page}>
      {failure !== undefined && <StateView cause={load} title="签署记录加载失败" isPart />}
      <div className={styles.box}>
        您已查看并了解
        <button type="button" onClick={() => navigateTo(pages.gantry.unfitCars({ showBtn: false }))}>
          《不能清洗的车型》
        </button>
        {seen && <small>{timeOf(seen)}</small>}
      </div>
      {old && (
        <div className={styles.box}>
          老化松动部件风险提示，您选择了“继续洗”，并默认同意，不再提醒
          <small>{timeOf(old)}</small>
        </div>
      )}
      <div className={styles.agreement}>
        <AgreementDetail from="agreementSign" />
        {find(AgreementType.AGREEMENT) && (
          <span className={styles.seal}>
            <IconRosetteDiscountCheck stroke={1.2} aria-hidden />
            已签署
          </span>
        )}
      </div>
    </div>
  )
}
