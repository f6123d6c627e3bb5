import { useState } from 'react'
import { CloseButton } from '@/components/parts/CloseButton'
import { openLink } from '@/platform/links'
import styles from './web.module.css'

/** Some web pages refuse to be shown in a frame, and the app can't find out whether this one does. */
export function OutsideOffer({ address }: { address: string }) {
  const [open, setOpen] = useState(true)
  if (!open) return null
  return (
    <div className={styles.outside}>
      网页来自其他网站
      <button type="button" onClick={() => openLink(address)}>
        在新窗口打开
      </button>
      <CloseButton label="关闭提示" onClick={() => setOpen(false)} />
    </div>
  )
}
