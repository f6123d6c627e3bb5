import { IconChevronsDown } from '@tabler/icons-react'
import { type RefObject, useEffect, useState } from 'react'
import styles from './oilProductSelect.module.css'

/** Says that there is more below, until the driver has scrolled once. */
export function ScrollHint({ of }: { of: RefObject<HTMLElement | null> }) {
  const [isNeeded, setNeeded] = useState(true)
  useEffect(() => {
    const hide = () => setNeeded(false)
    const body = of.current
    body?.addEventListener('scroll', hide, { once: true })
    return () => body?.removeEventListener('scroll', hide)
  }, [of])
  return (
    isNeeded && (
      <span className={styles.more}>
        <IconChevronsDown stroke={1.8} aria-hidden />
      </span>
    )
  )
}
