/*
 * Shows a fault as an alert, with one button to call the staff on site and one to call customer
 * service.
 */
import { IconAlertTriangleFilled } from '@tabler/icons-react'
import { callHotLine } from '@/models/contact'
import type { Alert } from './alerts'
import styles from './warningView.module.css'

interface WarningViewProps {
  /**
   * The caller must check that there is a warning before it renders this view.
   */
  warning: NonNullable<Alert['warning']>
  sitePhone?: string
}

/**
 * The second button wraps its call in a function, because callHotLine would otherwise receive the
 * click event as its argument.
 */
export const WarningView = ({ warning, sitePhone }: WarningViewProps) => (
  <div className={styles.warning} role="alert">
    <IconAlertTriangleFilled aria-hidden />
    <h2>{warning.title}</h2>
    {warning.text && <p>{warning.text}</p>}
    <div>
      <button type="button" className={styles.site} onClick={() => callHotLine(sitePhone)}>
        联系现场人员
      </button>
      <button type="button" onClick={() => callHotLine()}>
        联系客服
      </button>
    </div>
  </div>
)
