/*
 * The lower part of the order screen: the evaluation, if one was saved, and links to the wash
 * notes, the features and the agreement. Everything comes in as props and nothing is loaded here.
 */
import { IconStarFilled } from '@tabler/icons-react'
import type { EvaluationDetail } from '@/api/evaluation'
import type { Id } from '@/api/records'
import { Card } from '@/components/parts/Card'
import { ListRow } from '@/components/parts/ListRow'
import { Tag } from '@/components/parts/Tag'
import { AppImage } from '@/components/pictures/AppImage'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { previewImage } from '@/platform/previewImage'
import styles from './cards.module.css'

/**
 * One entry for each star of the scale, used as both its rank and its key.
 */
const STARS = [1, 2, 3, 4, 5]

interface OrderBottomModalProps {
  orderId: Id
  /**
   * Handed on to the page with the wash notes.
   */
  machineType: 'normal' | 'tunnel'
  /**
   * Null and undefined both mean that there is nothing to show.
   */
  evaluation?: EvaluationDetail | null
  /**
   * Only adds the word 已签署 to the row; the agreement can be opened either way.
   */
  isSigned: boolean
}

export const OrderBottomModal = ({ orderId, machineType, evaluation, isSigned }: OrderBottomModalProps) => (
  <>
    {evaluation && <SavedEvaluation {...evaluation} />}
    <Card className={styles.links}>
      <ListRow label="洗车注意事项" onClick={() => navigateTo(pages.orders.attention({ machineType }))} />
      <ListRow label="服务特色介绍" onClick={() => navigateTo(pages.orders.features())} />
      <ListRow
        label="协议签署"
        value={isSigned && '已签署'}
        onClick={() => navigateTo(pages.orders.agreement({ orderId }))}
      />
    </Card>
  </>
)

/**
 * A star is lit when its rank is no higher than the grade, so a grade of 3 lights the first three
 * and a missing one lights none. Labels, text and photos each appear only if there are some.
 * Tapping a photo opens the preview with the full set, starting at that one.
 */
const SavedEvaluation = ({ grades, labels, content, annexUrls }: EvaluationDetail) => (
  <Card title="服务评价" className={styles.evaluation}>
    {grades.map(({ name, value }) => (
      <p key={name} className={styles.grade}>
        {name}
        <span role="img" aria-label={`${value}星`}>
          {STARS.map(star => (
            <IconStarFilled key={star} className={star <= (value ?? 0) ? styles.lit : undefined} aria-hidden />
          ))}
        </span>
      </p>
    ))}
    {labels.length > 0 && (
      <p className={styles.tags}>
        {labels.map(label => (
          <Tag key={label}>{label}</Tag>
        ))}
      </p>
    )}
    {content && <p>{content}</p>}
    {annexUrls.length > 0 && (
      <div className={styles.thumbs}>
        {annexUrls.map((url, index) => (
          <AppImage
            key={url}
            src={url}
            alt={`照片 ${index + 1}`}
            onClick={() => previewImage({ urls: annexUrls, current: url })}
          />
        ))}
      </div>
    )}
  </Card>
)
