import { type RefObject, useEffect, useState } from 'react'
import { CloseButton } from '@/components/parts/CloseButton'
import { openLink } from '@/platform/links'
import styles from './webview.module.css'

const SILENCE = 2500
/** A page may speak a little before the frame says that it has loaded. */
const EARLY = 1000

interface OutsideOfferProps {
  address: string
  /** When the frame's page last told of itself. */
  heardAt: RefObject<number>
}

/** A page that says nothing of itself may have refused to be framed; nobody can look. It can open outside the app. */
export function OutsideOffer({ address, heardAt }: OutsideOfferProps) {
  const [open, setOpen] = useState(false)
  useEffect(() => {
    const loadedAt = Date.now()
    const timer = setTimeout(() => setOpen(heardAt.current < loadedAt - EARLY), SILENCE)
    return () => clearTimeout(timer)
  }, [heardAt])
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
