/*
 * Confirms an invoice request and points the driver to the email; the button leaves through
 * `onHome`.
 */
import { IconCheck } from '@tabler/icons-react'
import { Button } from '@/components/parts/Button'
import styles from './invoice.module.css'

export const Submitted = ({ onHome }: { onHome: () => void }) => (
  <div className={styles.submitted}>
    <IconCheck stroke={2.4} aria-hidden />
    <h2>提交成功</h2>
    <p>请您留意近期的电子邮件信息</p>
    <Button onClick={onHome}>返回首页</Button>
  </div>
)
