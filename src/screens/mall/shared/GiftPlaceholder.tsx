import { failureText } from '@/api/answer'
import { StateView } from '@/components/parts/StateView'
import { GiftPage } from './GiftPage'
import styles from './giftPage.module.css'

interface GiftPlaceholderProps {
  title?: string
  failed: boolean
  /** What the load failed with. */
  failure?: unknown
  retry: () => void
}

/** Stands in for a gift that is loading or couldn't be loaded. */
export const GiftPlaceholder = ({ title, failed, failure, retry }: GiftPlaceholderProps) => (
  <GiftPage title={title}>
    {failed ? (
      <StateView
        isPart
        cause="offline"
        title="礼物加载失败"
        detail={failure === undefined ? undefined : failureText(failure)}
        action={{ text: '重试', run: retry }}
      />
    ) : (
      <div className={styles.waiting}>
        <div className="ring" role="progressbar" aria-label="加载中" />
      </div>
    )}
  </GiftPage>
)
