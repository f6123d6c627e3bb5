/*
 * A button that opens the online service and passes on "订单详情" as the place it was pressed.
 */
import { IconHeadset } from '@tabler/icons-react'
import { onlineService } from '@/models/contact'
import styles from './orderPage.module.css'

export const ServiceButton = () => (
  <button type="button" className={styles.service} onClick={() => onlineService('订单详情')}>
    <IconHeadset stroke={1.8} aria-hidden />
    客服
  </button>
)
