import { useState } from 'react'
import { CloseButton } from '@/components/parts/CloseButton'
import { openLink } from '@/platform/links'
import styles from './web.module.css'

/** A page of somebody else may refuse to be framed, and nobody can look. It can open outside the app. */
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
