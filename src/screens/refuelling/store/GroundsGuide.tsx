/*
 * Shows photos of a store's grounds by day or by night, with captions between them. The switch
 * starts according to the hour in China, and after that just the driver turns it. Addresses for
 * both sets are loaded together, so turning the switch needs no new request.
 */
import { useState } from 'react'
import { getImgResource } from '@/api/operations'
import type { IRefuelStore } from '@/api/refuelStores'
import { Card } from '@/components/parts/Card'
import { AppImage } from '@/components/pictures/AppImage'
import { DayNightSwitch } from '@/components/station/DayNightSwitch'
import { useLoad } from '@/loading/useLoad'
import { reportEvent } from '@/models/reportEvent'
import { hourInChina } from '@/utils/dates'
import styles from './store.module.css'

/**
 * Daytime runs from 6:00 to 17:59; at 18 it is night.
 */
const isDaytime = (hour = hourInChina()) => hour >= 6 && hour < 18

export function GroundsGuide({ store }: { store: IRefuelStore }) {
  const [isNight, setNight] = useState(() => !isDaytime())
  const { imageUrl: day, imageUrlNight: night } = store
  // Both sets of picture keys joined with commas, used as the load key and as the request itself.
  const keys = [...day, ...night].join()
  const photos = useLoad(keys, () => getImgResource(keys))
  const shown = isNight ? night : day
  const captions = isNight ? store.markNight : store.mark

  function turn(next: boolean) {
    reportEvent('halvo_detail_switch_day_night', { vdl_type: next ? 'night' : 'day' })
    setNight(next)
  }
  // Captions run one behind the photos: photo 1 has captions[0] and photo 2 has captions[1]. Photo
  // 0 has none, so its alt text falls back to 园区. Nothing is drawn until the address is known.
  const photo = (place: number) => {
    const address = photos.data?.[shown[place] ?? '']?.resourceUrl
    return address && <AppImage src={address} alt={captions[place - 1] ?? '园区'} />
  }
  return (
    <Card title="园区内指引" aside={<DayNightSwitch isNight={isNight} nightText="夜景" onChange={turn} />}>
      {shown.length > 0 ? (
        <div className={styles.photos}>
          {photo(0)}
          {photo(1)}
          {captions[0] && <p>{captions[0]}</p>}
          {photo(2)}
          {captions[1] && <p>{captions[1]}</p>}
        </div>
      ) : (
        <p className={styles.none}>暂无{isNight ? '夜景' : '白天'}照片</p>
      )}
    </Card>
  )
}
