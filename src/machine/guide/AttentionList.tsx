/*
 * Draws notices as cards, and makes a card a button only when a tap on it has something to do.
 * With noImg, the card shows just a label and the text, and drops the icon, the sub and the
 * picture even if the item carries them.
 */
import { IconHelpCircle } from '@tabler/icons-react'
import { AppImage } from '@/components/pictures/AppImage'
import { asset } from '@/constants/files'
import { settings } from '@/constants/settings'
import { navigateToWeb } from '@/platform/navigation'
import styles from './attention.module.css'

export interface Attention {
  text: string
  sub?: string
  img?: string
  noticeId?: number
  hasIcon?: boolean
  noImg?: boolean
  fun?: (show: true) => void
}

/**
 * The text is also the React key, so two notices in one list must not have the same text.
 */
export const AttentionList = ({ list }: { list: Attention[] }) => (
  <div className={styles.list}>
    {list.map(item => (
      <AttentionListItem key={item.text} item={item} />
    ))}
  </div>
)

const pictures = asset('/static-web-new/wechat/images/autowash/')

function AttentionListItem({ item }: { item: Attention }) {
  const { text, sub, img, noticeId, hasIcon, noImg, fun } = item
  function open() {
    // An item with both an icon and a callback does both: the help page opens at the anchor of its
    // noticeId, then fun is called.
    if (hasIcon) navigateToWeb(`${settings.webOrigin}/mycenter/help/autowashStrategy.html#${noticeId ?? ''}`)
    fun?.(true)
  }
  const content = noImg ? (
    <>
      <small>温馨提示：</small>
      <span className={styles.tip}>{text}</span>
    </>
  ) : (
    <>
      <b>
        {text}
        {hasIcon && <IconHelpCircle stroke={1.8} aria-label="查看说明" />}
      </b>
      {sub && <small>{sub}</small>}
      {img && <AppImage src={pictures + img} mode="aspectFit" />}
    </>
  )
  const look = noImg ? `${styles.card} ${styles.text}` : styles.card
  // hasIcon counts even where noImg hides the icon, so such a card still opens the help page.
  if (!hasIcon && !fun) return <div className={look}>{content}</div>
  return (
    <button type="button" className={look} onClick={open}>
      {content}
    </button>
  )
}
