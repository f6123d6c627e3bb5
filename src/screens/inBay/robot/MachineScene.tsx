/*
 * Shows the bay picture and, once the order has loaded, the site's name with the device number if
 * there is one.
 */
import { IconMapPin } from '@tabler/icons-react'
import type { WashOrderDetail } from '@/api/washOrders'
import picture from '../shared/bay.svg'
import styles from './service.module.css'

export const MachineScene = ({ order }: { order?: WashOrderDetail }) => (
  <div className={styles.scene}>
    <img src={picture} alt="" />
    {order && (
      <p>
        <IconMapPin stroke={2} aria-hidden />
        <span>{order.factoryName}</span>
        {order.deviceNum ? `-${order.deviceNum}` : ''}
      </p>
    )}
  </div>
)
