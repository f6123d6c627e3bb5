/*
 * Shows the pictures taken before and after a wash, and renders nothing while there are none. The
 * answer for the order is turned into named addresses, missing pictures are dropped, and a tap on
 * one opens a preview with the whole remaining set.
 */
import { dataOf, messageOf, wasRefused } from '@/api/answer'
import { getOrderCaptureAPI } from '@/api/washOrders'
import { Card } from '@/components/parts/Card'
import { AppImage } from '@/components/pictures/AppImage'
import { asset } from '@/constants/files'
import { useLoad } from '@/loading/useLoad'
import { showToast } from '@/platform/dialogs'
import { previewImage } from '@/platform/previewImage'
import styles from './cards.module.css'

/**
 * A missing or empty photo stays falsy instead of becoming an address, which lets the flatMap
 * below leave it out.
 */
const addressOf = (photo?: string) => photo && asset(photo)

/**
 * A refusal is told to the driver in the service's own words, other failures pass silently. Both
 * give null, so the card just stays away.
 */
const readPhotos = (orderId: string) =>
  dataOf(getOrderCaptureAPI({ orderId })).catch(failure => {
    if (wasRefused(failure)) showToast(messageOf(failure))
    return null
  })

export function ServicePhotos({ orderId }: { orderId: string }) {
  const { data } = useLoad(orderId, () => readPhotos(orderId))
  const photos = Object.entries({ 洗车前: addressOf(data?.photoBefore), 洗车后: addressOf(data?.photoAfter) }).flatMap(
    ([name, url]) => (url ? [{ name, url }] : []),
  )
  if (!photos.length) return null
  return (
    <Card title="服务照片" className={styles.photos}>
      {photos.map(({ name, url }) => (
        <figure key={name}>
          <figcaption>{name}</figcaption>
          <AppImage
            src={url}
            alt={name}
            mode="widthFix"
            onClick={() => previewImage({ urls: photos.map(photo => photo.url), current: url })}
          />
        </figure>
      ))}
    </Card>
  )
}
