/*
 * Feeds the row at the top of the home tab with the nearest station, its distance and the unread
 * mark. The station is looked up again when the coordinates change, and the last known name and
 * distance stay visible meanwhile. The unread mark is read separately, when the page shows or the
 * app returns to the foreground.
 */
import { dataOf } from '@/api/answer'
import { getListAppMsgSendRecordsApi } from '@/api/messageCentre'
import { getNearFactoryApi } from '@/api/stations'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { useLoad } from '@/loading/useLoad'
import { useReading } from '@/loading/useReading'
import { useRetry } from '@/loading/useRetry'
import { withDriver } from '@/models/withDriver'
import { navigateTo } from '@/platform/navigation'
import { usePageForeground, usePageShow } from '@/platform/page'
import { formatDistance } from '@/utils/format'
import type { Jump } from './jump'
import { PositionRow } from './PositionRow'
import { useKept } from './useKept'

interface HomePositionBarProps {
  location: { lat: number; lng: number }
  /** False while `location` is only the middle of the town. */
  isKnown: boolean
  isLocation: boolean
  onGetLocation: () => void
  onJump: Jump
}

const LONGEST_NAME = 10

/**
 * A name of 12 characters becomes its first 10 and three dots, while one of 10 stays whole. Null
 * and undefined give '--'.
 */
const shorten = (name?: string | null) =>
  name && name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : (name ?? '--')

async function findStation(lat: number, lng: number) {
  // A missing list counts as an empty one, so the result is undefined instead of an error.
  const [nearest] = (await dataOf(getNearFactoryApi({ lat, lng }))) ?? []
  return nearest
}

/** All guests share one account, so its messages don't count as unread. */
async function hasUnread() {
  const page = await dataOf(getListAppMsgSendRecordsApi({ current: 1, size: 1 }))
  const newest = page?.records?.[0]
  // `isRead` must be exactly false; a missing value sets no mark.
  return !!newest && newest.receiver !== settings.guestPhone && newest.isRead === false
}

const openMessages = () => withDriver(() => navigateTo(pages.care.messages()))

export function HomePositionBar({ location, isKnown, isLocation, onGetLocation, onJump }: HomePositionBarProps) {
  const { lat, lng } = location
  const place = lat && lng ? `${lat},${lng}` : undefined
  const { data: nearest, failed, reload } = useLoad(place, () => findStation(lat, lng))
  useRetry(failed, reload)
  const station = useKept(nearest)
  // While the location is only the middle of the town, a distance from it would mislead, so none
  // is formed and the row falls back to '--'.
  const distance = useKept(isKnown && nearest ? formatDistance(nearest.distance) : undefined)
  const unread = useReading(hasUnread)
  usePageShow(unread.read)
  usePageForeground(unread.read)
  return (
    <PositionRow
      isLocation={isLocation}
      station={station && shorten(station.name)}
      distance={distance}
      onPosition={() => (isLocation ? onJump(pages.stations.map()) : onGetLocation())}
      unread={unread.data}
      onMessages={openMessages}
    />
  )
}
