import { type Ref, useEffect } from 'react'
import { AppImage } from '@/components/pictures/AppImage'
import type { GiftCover } from '@/models/giftGive'
import { afterPaint } from '@/platform/timing'
import { GiftCard } from '../shared/GiftCard'
import styles from './giftPay.module.css'
import { loadCamera } from './sharePoster'

interface GiftPosterProps {
  greeting: string
  from?: string
  cover?: GiftCover
  ref: Ref<HTMLDivElement>
}

/** The picture of the gift's card in the chat is made from this view, which the driver doesn't see. */
export function GiftPoster({ greeting, from, cover, ref }: GiftPosterProps) {
  useEffect(() => afterPaint(() => void loadCamera().catch(() => undefined)), [])
  return (
    <div className={styles.darkroom} aria-hidden>
      <div ref={ref} className={styles.poster}>
        <AppImage src={cover?.backgroundUrl} />
        <GiftCard greeting={greeting} picture={cover?.imageUrl} from={from} />
      </div>
    </div>
  )
}
