/*
 * Fills a gift page while there is no gift to show. Until the load has settled it shows a spinner,
 * afterwards NoOrder with the failure and a way to retry.
 */
import { NoOrder } from '@/components/order/NoOrder'
import { GiftPage } from './GiftPage'
import styles from './giftPage.module.css'

interface GiftPlaceholderProps {
  title?: string
  gift: { settled: boolean; failure: unknown; reload: () => void }
}

export const GiftPlaceholder = ({ title, gift: { settled, failure, reload } }: GiftPlaceholderProps) => (
  <GiftPage title={title}>
    {settled ? (
      <NoOrder of="礼物" failure={failure} retry={reload} isPart />
    ) : (
      <div className={styles.waiting}>
        <div className="ring" role="progressbar" aria-label="加载中" />
      </div>
    )}
  </GiftPage>
)
