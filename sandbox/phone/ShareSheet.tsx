/*
 * Previews a mini program card and resolves with 'sent' or 'failed'. One of the buttons also opens
 * the card's path in a window that acts as a friend's phone, so both sides of a share can be
 * tried.
 */
import type { MiniProgramCard } from '../../src/platform/native'
import { openSheet } from './openSheet'
import { Sheet } from './Sheet'
import { onSecondPhone } from './secondPhone'
import styles from './shareSheet.module.css'
import sheet from './sheet.module.css'

type Outcome = 'sent' | 'failed'

interface ShareSheetProps {
  card: MiniProgramCard
  close: (outcome: Outcome) => void
}

function ShareSheet({ card, close }: ShareSheetProps) {
  const openAsFriend = () => {
    // Called straight from the click, because browsers tend to block windows that open without a
    // user's action.
    open(onSecondPhone(card.path))
    close('sent')
  }
  // Going back counts as 'sent' too, so only the last button produces a failure.
  return (
    <Sheet app="微信" note="模拟分享" onCancel={() => close('sent')}>
      <figure className={styles.card}>
        <figcaption>{card.title}</figcaption>
        {card.thumbImageUrl && <img src={card.thumbImageUrl} alt="" />}
        <small>小程序</small>
      </figure>
      <button type="button" className={sheet.main} onClick={openAsFriend}>
        发送，并在好友的手机上打开
      </button>
      <div className={sheet.others}>
        <button type="button" onClick={() => close('sent')}>
          只发送
        </button>
        <button type="button" onClick={() => close('failed')}>
          让分享失败
        </button>
      </div>
    </Sheet>
  )
}

export const shareInSheet = (card: MiniProgramCard) =>
  openSheet<Outcome>(close => <ShareSheet card={card} close={close} />)
