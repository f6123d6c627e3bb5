/*
 * Shows up to three photos of the way through the grounds with their captions, taken from a day
 * set or a night set of comma-separated keys in the store record. The keys of both sets are
 * resolved in one request, so the switch only changes which set is read. Which set shows first
 * depends on the hour at which the card is mounted.
 */
import { useState } from 'react'
import { Analytics } from '@/api/analytics'
import { getImgResource } from '@/api/operations'
import type { IRefuelStore } from '@/api/refuelStores'
import { Card } from '@/components/parts/Card'
import { AppImage } from '@/components/pictures/AppImage'
import { useLoad } from '@/platform/useLoad'
import styles from './hvStationDetail.module.css'

/**
 * Day runs from 6:00 up to 18:00 exclusive: at 17:59 the hour is 17 and this is true, at 18:00 it
 * is false.
 */
const isDaytime = (hour = new Date().getHours()) => hour >= 6 && hour < 18

const split = (text: string | undefined, sign: string) => (text ? text.split(sign) : [])

/** The way through the grounds to the robot, as it looks by day and by night. */
export function GroundsGuide({ store, driver }: { store: IRefuelStore; driver: string }) {
  const [isDay, setDay] = useState(isDaytime)
  const [day, night] = [split(store.imageUrl, ','), split(store.imageUrlNight, ',')]
  const keys = [...day, ...night].join()
  const photos = useLoad(keys, () => getImgResource(keys))
  const shown = isDay ? day : night
  const captions = split(isDay ? store.mark : store.markNight, ';')

  function turn() {
    // isDay still holds the old value here, so the event names the side that is being switched to.
    Analytics.onEventObject('halvo_detail_switch_day_night', { vdl_type: isDay ? 'night' : 'day', userid: driver })
    setDay(!isDay)
  }
  // Captions lag one place behind: photo 1 takes captions[0], photo 2 takes captions[1], and photo
  // 0 gets the fallback. A place without a key or an address renders nothing.
  const photo = (place: number) => {
    const address = photos.data?.[shown[place]]?.resourceUrl
    return address && <AppImage src={address} alt={captions[place - 1] ?? '园区'} />
  }
  return (
    <Card
      title="园区内指引"
      aside={
        <button
          type="button"
          role="switch"
          className={styles.light}
          aria-checked={!isDay}
          aria-label="夜景"
          onClick={turn}
        >
          <span>白天</span>
          <span>夜景</span>
        </button>
      }
    >
      {shown.length > 0 ? (
        <div className={styles.photos}>
          {photo(0)}
          {photo(1)}
          {captions[0] && <p>{captions[0]}</p>}
          {photo(2)}
          {captions[1] && <p>{captions[1]}</p>}
        </div>
      ) : (
        <p className={styles.none}>暂无{isDay ? '白天' : '夜景'}照片</p>
      )}
    </Card>
  )
}
