import { IconHeadset } from '@tabler/icons-react'
import { useEffect, useRef, useState } from 'react'
import { onlineService } from '@/models/contact'
import styles from './orderPage.module.css'

function liesOver(button: HTMLElement, field: HTMLElement) {
  const [own, other] = [button.getBoundingClientRect(), field.getBoundingClientRect()]
  return own.top < other.bottom && own.bottom > other.top && own.left < other.right && own.right > other.left
}

/** What a driver fills in: fields to write in, remarks to choose, and the words for a grade. */
const FILLED_IN = 'textarea, button[aria-pressed], [role="radiogroup"]:has(:enabled) + *'

/** Opens the chat with customer service; floats over the page of an order, but not over what the driver fills in. */
export function ServiceButton() {
  const button = useRef<HTMLButtonElement>(null)
  const [isAway, setIsAway] = useState(false)
  useEffect(() => {
    const own = button.current
    const page = own?.parentElement
    if (!own || !page) return
    const look = () => setIsAway([...page.querySelectorAll<HTMLElement>(FILLED_IN)].some(field => liesOver(own, field)))
    look()
    // what the page still loads moves its fields
    const changes = new MutationObserver(look)
    changes.observe(page, { childList: true, subtree: true })
    page.addEventListener('scroll', look, { capture: true, passive: true })
    const sizes = new ResizeObserver(look)
    sizes.observe(page)
    return () => {
      sizes.disconnect()
      changes.disconnect()
      page.removeEventListener('scroll', look, { capture: true })
    }
  }, [])
  return (
    <button
      ref={button}
      type="button"
      className={`${styles.service} ${isAway ? styles.away : ''}`}
      onClick={() => onlineService('订单详情')}
    >
      <IconHeadset stroke={1.8} aria-hidden />
      客服
    </button>
  )
}
