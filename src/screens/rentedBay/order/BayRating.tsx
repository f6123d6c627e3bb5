/*
 * Shows a saved rating with its grades, words and photos. The order holds the photos only as keys
 * in one comma-separated text, so their records are loaded first and drawn once they arrive.
 */
import type { IBayOrder } from '@/api/bayOrders'
import { getImgResource } from '@/api/operations'
import { GradeRow } from '@/components/evaluation/GradeRow'
import { Card } from '@/components/parts/Card'
import { AppImage } from '@/components/pictures/AppImage'
import { useLoad } from '@/loading/useLoad'
import { previewImage } from '@/platform/previewImage'
import { scoresOf } from '../shared/scoreItems'
import styles from './order.module.css'

export function BayRating({ rating }: { rating: IBayOrder['ksOrderEvaluation'] }) {
  const keys = rating?.evaluationPic || undefined
  const found = useLoad(keys, () => getImgResource(keys)).data ?? {}
  // Keeps the order of the keys and drops those without a record: for 'a,b' with only b found,
  // just b is drawn. Before the records are loaded the list is empty.
  const pictures = (keys ?? '').split(',').flatMap(key => found[key] ?? [])
  // The preview gets the full-size address of every photo, not just the tapped one.
  const urls = pictures.map(({ resourceUrl }) => resourceUrl)
  return (
    <Card title="服务评价">
      {scoresOf(rating).map(({ key, name, value }) => (
        <GradeRow key={key} name={name} value={value} />
      ))}
      {rating?.evaluationContent && <p className={styles.words}>{rating.evaluationContent}</p>}
      {pictures.length > 0 && (
        <div className={styles.pictures}>
          {pictures.map(({ userUniqueKey, previewUrl, resourceUrl }, index) => (
            <AppImage
              key={userUniqueKey}
              src={previewUrl}
              mode="aspectFit"
              alt={`照片 ${index + 1}`}
              onClick={() => previewImage({ urls, current: resourceUrl })}
            />
          ))}
        </div>
      )}
    </Card>
  )
}
