/*
 * Frames a web page and talks with it by window messages. The framed page reports its address and
 * title, which steer the header and the back action, and other messages go to onMessage with a way
 * to answer. If no address has been reported some time after loading, a button offers to open the
 * page outside.
 */
import { useEffect, useRef, useState } from 'react'
import { openLink } from '@/platform/links'
import { setNavigationBarTitle } from '@/platform/navigation'
import { useBackAction, useLatest } from '@/platform/page'
import { useLater } from '@/platform/timing'
import { WebProgressBar } from './WebProgressBar'
import { readMessage, type WebMessage } from './webMessages'
import styles from './webview.module.css'

interface WebFrameProps {
  address: string
  /** Stands in the header whatever the web page calls itself. */
  title?: string
  /** Messages of trusted pages; an answer goes back to the page that sent the message. */
  onMessage?: (message: WebMessage, answer: (message: object) => void) => void
}

/** A page that says nothing of itself for so long may have refused to be framed. */
const SILENCE = 2500

/**
 * An empty title, or one containing "blank" or "http", is a placeholder or an address and not
 * worth showing.
 */
const speaksForItself = (title: string) => title && !/blank|http/.test(title)

export function WebFrame({ address, title, onMessage }: WebFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const [shownAddress, setShownAddress] = useState<string>()
  const [loaded, setLoaded] = useState(false)
  const [silent, setSilent] = useState(false)
  const later = useLater()
  // Sent as a JSON string. The browser delivers it only if the frame still holds a page of the
  // given origin.
  const post = (message: object, origin: string) =>
    frame.current?.contentWindow?.postMessage(JSON.stringify(message), origin)

  const receive = useLatest((event: MessageEvent) => {
    // The window also receives messages from other sources, so only those of this very frame go
    // on.
    if (event.source !== frame.current?.contentWindow) return
    const message = readMessage(event)
    if (!message) return
    // Anything but a page report is the caller's business. The answer is bound to the origin that
    // sent the message.
    if (!message.webPage) return onMessage?.(message, answer => post(answer, event.origin))
    setShownAddress(message.webPage.address)
    // The title from the props wins over the page's own, but it too is set only when the report
    // carries a usable title.
    if (speaksForItself(message.webPage.title)) setNavigationBarTitle({ title: title || message.webPage.title })
  })
  useEffect(() => {
    addEventListener('message', receive)
    return () => removeEventListener('message', receive)
  }, [receive])

  // False until the first report, so before that the back action is not taken over.
  const followedLinks = shownAddress !== undefined && shownAddress !== address
  // Going back happens inside the frame. The message is addressed to the origin of the page shown
  // now, which may differ from that of the first address.
  useBackAction(followedLinks, () => post({ functionName: 'goBack' }, new URL(shownAddress ?? address).origin))

  return (
    <div className={styles.page}>
      <WebProgressBar progress={loaded ? 1 : 0} />
      <iframe
        ref={frame}
        src={address}
        title={title || '网页'}
        allow="autoplay; camera; geolocation; clipboard-write"
        onLoad={() => {
          setLoaded(true)
          // The countdown starts at the load, not at mounting, so a slow page is not taken for a
          // silent one. A report that comes later still removes the button.
          later(() => setSilent(true), SILENCE)
        }}
      />
      {silent && shownAddress === undefined && (
        <button type="button" className={styles.outside} onClick={() => openLink(address)}>
          页面没有显示？在新窗口打开
        </button>
      )}
    </div>
  )
}
