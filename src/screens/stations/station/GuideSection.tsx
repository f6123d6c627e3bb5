/*
 * Shows the pictures that lead a driver through the site, with an optional route image above them.
 * The switch for day and night appears only if the items hold pictures of both kinds, and its
 * state decides which set guideViews returns.
 */
import { useState } from 'react'
import type { GuidePicture } from '@/api/stationRecords'
import { AppImage } from '@/components/pictures/AppImage'
import { DayNightSwitch } from '@/components/station/DayNightSwitch'
import { guideViews, hasBothSets } from './guide'
import styles from './station.module.css'

interface GuideSectionProps {
  items: GuidePicture[]
  routeImage?: string
}

export function GuideSection({ items, routeImage }: GuideSectionProps) {
  const [isNight, setIsNight] = useState(false)
  const views = guideViews(items, isNight)
  // A route image alone keeps the section; without it and without views even the heading is left
  // out.
  if (!views.length && !routeImage) return null
  return (
    <section className={styles.section}>
      <div className={styles.sectionHead}>
        <h2>园区内指引</h2>
        {hasBothSets(items) && <DayNightSwitch isNight={isNight} nightText="夜晚" onChange={setIsNight} />}
      </div>
      {routeImage && <AppImage src={routeImage} alt="路线图" className={styles.guide} />}
      {views.map(({ image, mark }) => (
        <figure key={image} className={styles.step}>
          <AppImage src={image} alt={mark} className={styles.guide} />
          <figcaption>{mark}</figcaption>
        </figure>
      ))}
    </section>
  )
}
