import { type ReactNode, useEffect, useState } from 'react'
import { drawnLength } from '@/platform/device'
import { AppImage } from '../pictures/AppImage'
import { DialogFooter } from './DialogFooter'
import { DialogModel } from './DialogModel'
import styles from './dialog.module.css'

interface ModalCardProps {
  show: boolean
  title?: ReactNode
  img?: string
  imgHeight?: number
  info?: string
  cancel?: boolean
  cancelText?: string
  btnText?: string
  btnIcon?: string
  confirmFn?: () => void
  /** Called by the cancel button and the back key. */
  hideFn?: () => void
  /** The card has no buttons; only the page closes it. */
  noClose?: boolean
  onToggle?: () => void
}

/** A button without a handler closes the card until the page sets `show` again. */
export function ModalCard({ show, title, img, imgHeight, info, cancel, confirmFn, hideFn, ...rest }: ModalCardProps) {
  const [closed, setClosed] = useState(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the card opens again whenever the page changes `show`
  useEffect(() => setClosed(false), [show])
  const height = imgHeight && drawnLength(imgHeight)
  const close = () => setClosed(true)
  const buttons = [{ text: rest.btnText || '确定', icon: rest.btnIcon, color: '#fc7e00', onClick: confirmFn ?? close }]
  if (cancel)
    buttons.unshift({ text: rest.cancelText || '取消', icon: undefined, color: '#333', onClick: hideFn ?? close })
  return (
    <DialogModel
      show={show && !closed}
      toggleShow={rest.onToggle}
      onRequestClose={hideFn}
      label={typeof title === 'string' ? title : info}
    >
      <div className={`${styles.card} ${styles.notice}`}>
        <div className={`${styles.content} ${styles.noticeContent}`}>
          {title && typeof title === 'string' ? <h2>{title}</h2> : title}
          {img && (
            <AppImage
              className={styles.picture}
              src={img}
              mode={height ? 'aspectFill' : 'widthFix'}
              style={{ height }}
            />
          )}
          {info && <p>{info}</p>}
        </div>
        {!rest.noClose && <DialogFooter buttons={buttons} />}
      </div>
    </DialogModel>
  )
}
