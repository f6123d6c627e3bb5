import { useEffect, useRef, useState } from 'react'
import { failureText } from '@/api/answer'
import { PageNotice } from '@/components/lazy/PageNotice'
import { useLoad } from '@/loading/useLoad'
import { myNetInfo } from '@/platform/network'
import { useBackAction, useClosePage, useLatest, useOpenersTitle, usePageParams, usePageTitle } from '@/platform/page'
import { readUrl } from '@/utils/readUrl'
import { OutsideOffer } from './OutsideOffer'
import { WebProgressBar } from './WebProgressBar'
import styles from './web.module.css'
import { allowedIn, foreignName, isExpected, readMessage, type WebMessage } from './webMessages'

export interface Reply {
  answer: (message: object) => void
  closePage: () => void
}

interface WebFrameProps {
  prepare?: (webUrl: string) => Promise<string>
  /** Replaces the web page's own title, but not the host name that the header shows for pages of strangers. */
  title?: string
  /** For a bank's page that checks the driver's identity: the back key then leaves it at once. */
  isIdentityCheck?: boolean
  onMessage?: (message: WebMessage, reply: Reply) => void
}

const asItIs = async (webUrl: string) => webUrl

const isWebAddress = (address: string) => /^https?:$/.test(readUrl(address)?.protocol ?? '')

export function WebFrame({ prepare = asItIs, title, isIdentityCheck = false, onMessage }: WebFrameProps) {
  const { webUrl = '' } = usePageParams()
  const frame = useRef<HTMLIFrameElement>(null)
  const [documentTitle, setDocumentTitle] = useState('')
  const [isLoaded, setLoaded] = useState(false)
  const openersTitle = useOpenersTitle()
  const foreign = foreignName(webUrl)
  const headerTitle = foreign ? openersTitle || foreign : title || documentTitle
  usePageTitle(headerTitle)
  const closePage = useClosePage()
  const canShow = isWebAddress(webUrl)
  const load = useLoad(canShow ? webUrl : undefined, async () => {
    // offline, the frame would show the browser's own error page
    if (!(await myNetInfo.fetch()).isConnected) throw new Error('offline')
    return prepare(webUrl)
  })

  // web pages that the frame has shown before are in the browser's history, too
  useBackAction(true, gone => (gone || isIdentityCheck ? closePage() : history.back()))

  function nameAfter(itsTitle: unknown) {
    if (typeof itsTitle === 'string' && itsTitle && !/blank|http/.test(itsTitle)) setDocumentTitle(itsTitle)
  }

  const receive = useLatest((event: MessageEvent) => {
    const sender = frame.current?.contentWindow
    const message = event.source === sender ? readMessage(event) : undefined
    if (message?.webPage) {
      nameAfter(message.webPage.title)
    } else if (message) {
      const answer = (reply: object) => sender?.postMessage(JSON.stringify(reply), event.origin)
      onMessage?.(message, { answer, closePage })
    }
  })
  useEffect(() => {
    addEventListener('message', receive)
    return () => removeEventListener('message', receive)
  }, [receive])

  if (!canShow) return <PageNotice cause="notFound" title="网页不存在" />
  if (load.failed) return <PageNotice cause={load} title={failureText(load.failure, '网络异常')} />
  return (
    <div className={styles.page}>
      <WebProgressBar progress={isLoaded ? 1 : 0} />
      {load.data && (
        <iframe
          ref={frame}
          src={load.data}
          title={headerTitle || '网页'}
          allow={allowedIn(isIdentityCheck ? 'identityCheck' : 'page')}
          onLoad={({ currentTarget }) => {
            setLoaded(true)
            // only pages on the app's own address can be read
            nameAfter(currentTarget.contentDocument?.title)
          }}
        />
      )}
      {isLoaded && !isExpected(webUrl) && <OutsideOffer address={webUrl} />}
    </div>
  )
}
