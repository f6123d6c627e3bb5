/*
 * Shows a downward arrow while the given element has more content than fits and hasn't been
 * scrolled yet. The element must be the one that scrolls, as both its size and its scroll event
 * are read.
 */
import { IconChevronsDown } from '@tabler/icons-react'
import { type RefObject, useEffect, useState } from 'react'
import styles from './order.module.css'

export function ScrollHint({ of }: { of: RefObject<HTMLElement | null> }) {
  const [hasScrolled, setScrolled] = useState(false)
  const [isLong, setLong] = useState(false)
  // after each render, because the page grows while it loads
  useEffect(() => {
    const body = of.current
    // Setting the same value again makes React stop, so an effect that runs after each render
    // doesn't loop.
    if (body && !hasScrolled) setLong(body.scrollHeight > body.clientHeight)
  })
  useEffect(() => {
    const see = () => setScrolled(true)
    const body = of.current
    // The first scroll is enough: the hint then stays away until the component is mounted anew.
    body?.addEventListener('scroll', see, { once: true })
    return () => body?.removeEventListener('scroll', see)
  }, [of])
  return (
    isLong &&
    !hasScrolled && (
      <span className={styles.more}>
        <IconChevronsDown stroke={1.8} aria-hidden />
      </span>
    )
  )
}
