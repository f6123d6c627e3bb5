/*
 * The star form of the favourite button, for lists whose station records are already loaded.
 */
import { IconStar, IconStarFilled } from '@tabler/icons-react'
import type { QueueStation } from '@/api/stationRecords'
import { useFavourite } from './useFavourite'

interface FavouriteStarProps {
  station: QueueStation
  className?: string
}

export function FavouriteStar({ station, className }: FavouriteStarProps) {
  // Hands over the whole record as known, where the heart button has just an id and an event.
  const { isFavourite, toggle } = useFavourite(station.factoryId, { known: station })
  const Star = isFavourite ? IconStarFilled : IconStar
  return (
    <button type="button" className={className} aria-pressed={isFavourite} aria-label="收藏" onClick={toggle}>
      <Star color={isFavourite ? '#ffb709' : '#fff'} aria-hidden />
    </button>
  )
}
