import type { CSSProperties, ReactNode } from 'react'
import { createPortal } from 'react-dom'
import { useBackAction, usePage } from '@/platform/page'
import styles from './dialog.module.css'
import { useTopLayer } from './useTopLayer'

interface DialogModelProps {
  show: boolean
  toggleShow?: () => void
  /** The back key. Without this function the key does nothing while the layer is open. */
  onRequestClose?: () => void
  zIndex?: number
  position?: 'top' | 'center' | 'bottom'
  bodyStyle?: CSSProperties
  maskColor?: string
  label?: string
  children?: ReactNode
}

/** The base of every pop-up. Used on a page, it covers that page only; used outside, it covers all pages. */
export function DialogModel(props: DialogModelProps) {
  const page = usePage()
  if (!props.show) return null
  if (!page) return <Layer {...props} />
  return page.layer && createPortal(<Layer {...props} />, page.layer)
}

function Layer({ toggleShow, onRequestClose, zIndex = 1000, position = 'center', ...rest }: DialogModelProps) {
  const layer = useTopLayer()
  useBackAction(true, () => onRequestClose?.())
  return (
    <div
      ref={layer}
      className={`${styles.layer} ${styles[position]}`}
      style={{ zIndex }}
      role="dialog"
      aria-modal
      aria-label={rest.label}
      tabIndex={-1}
    >
      <div className={styles.mask} style={{ background: rest.maskColor }} onClick={() => toggleShow?.()} aria-hidden />
      <div className={styles.body} style={rest.bodyStyle}>
        {rest.children}
      </div>
    </div>
  )
}
