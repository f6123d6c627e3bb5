/*
 * Frames the shared agreement text in the styling of the legal pages.
 */
import { AgreementDetail } from '@/components/agreement/AgreementDetail'
import styles from './legal.module.css'

export default function AgreementPage() {
  return (
    <div className={styles.agreement}>
      <AgreementDetail />
    </div>
  )
}
