/*
 * Shows the photos of the car before and after the wash.
 */
import type { OrderBaseInfo } from '@/api/washOrders'
import { Card } from '@/components/parts/Card'
import { AppImage } from '@/components/pictures/AppImage'
import { uploaded } from '@/constants/files'
import styles from './complete.module.css'

export function WashRecord({ order: { washCarBeforePic, washCarAfterPic } }: { order: OrderBaseInfo }) {
  // One photo alone gives nothing to compare, so the card needs both.
  if (!washCarBeforePic || !washCarAfterPic) return null
  // Each key serves as caption, alternative text and React key.
  const photos = { 洗车前照片: washCarBeforePic, 洗车后照片: washCarAfterPic }
  return (
    <Card title="洗车记录" className={styles.record}>
      {Object.entries(photos).map(([name, key]) => (
        <figure key={name}>
          <figcaption>{name}：</figcaption>
          <AppImage src={uploaded(key)} alt={name} mode="widthFix" />
        </figure>
      ))}
    </Card>
  )
}
