/*
 * Tells drivers that an account is closed through customer service, names the phone number of the
 * account to use, and offers a button for the hotline.
 */
import { Button } from '@/components/parts/Button'
import { callHotLine } from '@/models/contact'
import { useSelector } from '@/models/useSelector'
import styles from './legal.module.css'

export default function ClosingNoticePage() {
  const phone = useSelector(({ userModel }) => userModel.userInfo.phone)
  return (
    <div className={styles.closing}>
      <p>
        仅可注销本人申请的账号，所以请使用该账号{phone}
        联系客服申请注销，我们将在15个工作日内完成注销，请耐心等待。
      </p>
      <Button onClick={() => callHotLine()}>联系客服</Button>
    </div>
  )
}
