/*
 * A heart button that marks a station as favourite. The state, the toggling and the decision to
 * show the hint come from useFavourite; the button only draws them.
 */
import { IconHeart, IconHeartFilled } from '@tabler/icons-react'
import type { Id } from '@/api/records'
import styles from './favouriteButton.module.css'
import { useFavourite } from './useFavourite'

interface FavouriteButtonProps {
  factoryId: Id
  /**
   * Passed on to useFavourite unchanged; this component doesn't read it.
   */
  event: string
}

/** The hint is for drivers who have never marked a station. */
export function FavouriteButton({ factoryId, event }: FavouriteButtonProps) {
  const { isFavourite, toggle, hasHint } = useFavourite(factoryId, { event })
  const Heart = isFavourite ? IconHeartFilled : IconHeart
  return (
    <button type="button" className={styles.button} aria-label="收藏" aria-pressed={isFavourite} onClick={toggle}>
      {hasHint && <span>收藏站点，及时获取停业、开业通知</span>}
      <Heart stroke={1.6} aria-hidden />
    </button>
  )
}
