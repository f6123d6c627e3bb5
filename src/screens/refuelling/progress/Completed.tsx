import { IconCircleCheckFilled } from '@tabler/icons-react'
import type { IRefuelOrder } from '@/api/refuelling'
import { wasDeducted } from '@/running/refuelOrder'
import { priceText } from '@/utils/money'
import { ContactService } from '../shared/ContactService'
import { InvoiceButton } from '../shared/InvoiceButton'
import { RefuelDetailCard } from '../shared/RefuelDetailCard'
import styles from './completed.module.css'

/** The robot has gone back to its place. */
export const Completed = ({ order }: { order: IRefuelOrder }) => (
  <div className={styles.completed}>
    <div className={styles.head}>
      <IconCircleCheckFilled aria-hidden />
      <h2>{wasDeducted(order) ? '加油已停止' : '加油已完成'}</h2>
      <p>
        {wasDeducted(order) ? `已自动扣款：${priceText(order.oilActualAmount ?? 0)}元` : '请确认油箱盖已关好，慢行离开'}
      </p>
    </div>
    <RefuelDetailCard order={order} />
    <div className={styles.foot}>
      <InvoiceButton invoiceUrl={order.invoiceUrl} />
    </div>
    <ContactService sitePhone={order.siteContactNumber} />
  </div>
)
