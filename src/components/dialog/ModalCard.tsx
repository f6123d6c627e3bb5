import { type ReactNode, useEffect, useState } from 'react'
import { drawnLength } from '@/platform/device'
import { AppImage } from '../pictures/AppImage'
import { DialogFooter } from './DialogFooter'
import { DialogModel } from './DialogModel'
import styles from './dialog.module.css'

interface ModalCardProps {
  show: boolean
  /** A text is drawn as the title; other content as it comes. */
  title?: ReactNode
  img?: string
  /** Without it the picture keeps its proportions. */
  imgHeight?: number
  info?: string
  cancel?: boolean
  cancelText?: string
  btnText?: string
  btnIcon?: string
  confirmFn?: () => void
  /** For the cancel button and the back key. */
  hideFn?: () => void
  /** No buttons: only the page takes the card away. */
  noClose?: boolean
  /** The mask was tapped. */
  onToggle?: () => void
}

/** A notice with a picture. A button without a handler closes it until the page shows it anew. */
export function ModalCard({ show, title, img, imgHeight, info, cancel, confirmFn, hideFn, ...rest }: ModalCardProps) {
  const [closed, setClosed] = useState(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the page's wish counts anew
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
