import { IconTool } from '@tabler/icons-react'
import { navigateBack, redirectTo } from '@/platform/navigation'
import { getCurrentPages, MAIN_PAGE, topPage } from '@/platform/pageStack'
import styles from './lazy.module.css'

interface PageNoticeProps {
  text: string
  action?: { text: string; run: () => void }
}

/** Stands in for a page that has nothing to show. */
export function PageNotice({ text, action }: PageNoticeProps) {
  const goBack = () => (getCurrentPages().length > 1 ? navigateBack() : redirectTo(MAIN_PAGE))
  return (
    <div className={styles.notice}>
      <IconTool size={52} stroke={1.2} aria-hidden />
      <p>{text}</p>
      {action && (
        <button type="button" className={styles.action} onClick={action.run}>
          {action.text}
        </button>
      )}
      {topPage()?.path !== MAIN_PAGE && (
        <button type="button" onClick={goBack}>
          返回
        </button>
      )}
    </div>
  )
}
