/*
 * Shows the pictures of the way through the site for day or night, with the route image above
 * them. The first set depends on the hour and on the items; after that the driver's switch
 * decides. An empty state appears when there is neither a picture for the chosen time nor a route
 * image.
 */
import { useState } from 'react'
import type { GuidePicture } from '@/api/stationRecords'
import { Card } from '@/components/parts/Card'
import { StateView } from '@/components/parts/StateView'
import { AppImage } from '@/components/pictures/AppImage'
import { DayNightSwitch } from '@/components/station/DayNightSwitch'
import { reportEvent } from '@/models/reportEvent'
import { guideFor, startsAtNight } from './guide'
import styles from './wayThere.module.css'

interface NavigationGuideProps {
  items: GuidePicture[]
  routeImage?: string
}

export function NavigationGuide({ items, routeImage }: NavigationGuideProps) {
  // Worked out on the first render only, so a later render doesn't undo the driver's choice.
  const [isNight, setIsNight] = useState(() => startsAtNight(items))
  const { pictures, isEmpty } = guideFor(items, isNight, routeImage)

  // Reports changes made with the switch; the set chosen at the start isn't reported.
  function change(next: boolean) {
    setIsNight(next)
    reportEvent('switch_day_night', { vdl_type: next ? 'night' : 'day' })
  }
  return (
    <Card title="园区内指引" aside={<DayNightSwitch isNight={isNight} nightText="夜景" onChange={change} />}>
      {routeImage && <AppImage src={routeImage} alt="路线图" mode="widthFix" className={styles.route} />}
      {pictures.map(({ image, mark }) => (
        <figure key={image} className={styles.step}>
          <AppImage src={image} alt={mark} />
          <figcaption>{mark}</figcaption>
        </figure>
      ))}
      {isEmpty && <StateView cause="empty" title="暂时没有相关数据哦" isPart />}
    </Card>
  )
}
