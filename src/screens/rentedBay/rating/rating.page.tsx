/*
 * Lets the driver grade an order, add words and photos, and send them. useRating holds what is
 * entered, while the order from useFinishedOrder decides between a failure, a ring, a note that
 * the order is already rated, and the form. `isSending` ties the two together, as it locks the
 * form and keeps it on screen.
 */
import { GradeRow } from '@/components/evaluation/GradeRow'
import { MOST_PHOTOS } from '@/components/evaluation/photos'
import { NoOrder } from '@/components/order/NoOrder'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { FootBar } from '@/components/parts/FootBar'
import { StateView } from '@/components/parts/StateView'
import { ImagePicker } from '@/components/pictures/ImagePicker'
import { Textarea } from '@/components/pictures/Textarea'
import { pages } from '@/constants/pages'
import { redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { isToRate } from '../shared/bayCodes'
import { scoreItems } from '../shared/scoreItems'
import { useFinishedOrder } from '../shared/useFinishedOrder'
import styles from './rating.module.css'
import { useRating } from './useRating'

export default function KestroOrderCommentPage() {
  const { orderId = '' } = usePageParams()
  const rating = useRating(orderId)
  const { order, failed, failure, reload } = useFinishedOrder(orderId)
  // Once an order has been read, a later failure doesn't take the half-filled form away.
  if (!orderId || (!order && failed)) return <NoOrder failure={failure} retry={reload} />
  if (!order) return <div className="ring" role="progressbar" aria-label="正在读取订单" />
  // After saving, the order may no longer be one to rate while this page is still open.
  // `isSending` stays true after a success, so the form isn't swapped for this note before the
  // page closes.
  if (!isToRate(order) && !rating.isSending)
    return (
      <StateView
        cause="empty"
        title="您已评价过这个订单"
        action={{ text: '查看评价', run: () => redirectTo(pages.rentedBay.order({ orderId })) }}
      />
    )
  // `inert` blocks fields and photos during sending, so the screen keeps showing what was sent. An
  // item without a grade shows 0, which `send` refuses.
  return (
    <div className="column">
      <div className="scrolls" inert={rating.isSending}>
        <Card title="对本次服务进行评价">
          {scoreItems.map(({ key, name }) => (
            <GradeRow
              key={key}
              name={name}
              value={rating.scores[key] ?? 0}
              onGrade={value => rating.grade(key, value)}
            />
          ))}
        </Card>
        <Card>
          <Textarea
            className={styles.words}
            maxlength={100}
            value={rating.words}
            placeholder="洗的是否干净，速度快吗，停车方便吗？评价一下吧~"
            onInput={rating.setWords}
          />
          <ImagePicker files={rating.photos} showAddBtn={rating.photos.length < MOST_PHOTOS} onChange={rating.change} />
        </Card>
      </div>
      <FootBar>
        <Button busy={rating.isSending} onClick={rating.send}>
          确认
        </Button>
      </FootBar>
    </div>
  )
}
