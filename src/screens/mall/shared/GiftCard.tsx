/*
 * Draws a gift as a card with picture, greeting and giver between two decorative images. The
 * envelope comes before the card in the markup and the pocket after it, so their order matters
 * wherever they overlap. Both have an empty alt, which hides them from screen readers.
 */
import { AppImage } from '@/components/pictures/AppImage'
import envelope from './envelope.svg'
import styles from './giftCard.module.css'
import pocket from './pocket.svg'

interface GiftCardProps {
  greeting?: string
  picture?: string
  from?: string
}

export const GiftCard = ({ greeting, picture, from }: GiftCardProps) => (
  <figure className={styles.gift}>
    <img className={styles.layer} src={envelope} alt="" />
    <div className={styles.card}>
      <AppImage className={styles.picture} src={picture} />
      <figcaption className={styles.greeting}>
        <p>{greeting}</p>
        <small>From：{from}</small>
      </figcaption>
    </div>
    <img className={styles.layer} src={pocket} alt="" />
  </figure>
)
