import { IconHeadset } from '@tabler/icons-react'
import { onlineService } from '@/models/contact'
import { useSelector } from '@/models/useSelector'
import styles from './orderPage.module.css'

/** Opens the chat with customer service; floats over the page of an order. */
export function ServiceButton() {
  const { phone = '', nickname = '' } = useSelector(({ userModel }) => userModel.userInfo)
  return (
    <button type="button" className={styles.service} onClick={() => onlineService(phone, nickname, '订单详情')}>
      <IconHeadset stroke={1.8} aria-hidden />
      客服
    </button>
  )
}
