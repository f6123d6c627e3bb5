/*
 * Shows the wash of a timed order with its minutes, price and contents, and the rows of discounts
 * below. It keeps no state: taps go up through `onOpen` and `onLogIn`, and the page decides what
 * opens. The retry button needs a failed load and no wash, so a wash at hand stays visible.
 */
import { PriceRows } from '@/buying/discounts/PriceRows'
import { Card } from '@/components/parts/Card'
import { Price } from '@/components/parts/Price'
import { Skeleton } from '@/components/skeleton/Skeleton'
import styles from './confirm.module.css'
import picture from './handWash.svg'
import type { TimeOrder } from './useTimeOrder'

interface WashCardProps {
  order: TimeOrder
  onOpen: (sheet: 'coupons' | 'rights' | 'points') => void
  onLogIn: () => void
}

export function WashCard({ order, onOpen, onLogIn }: WashCardProps) {
  // A known plate wins over the hint that it is being read. The contents come as one text, so
  // "a,b" is shown as "a | b".
  const { goods, wash, plate, isReadingPlate } = order
  return (
    <Card title="洗车模式" aside={plate || (isReadingPlate ? '正在识别车牌' : undefined)}>
      <div className={styles.wash}>
        <img src={picture} alt="" />
        <div>
          <h3>
            {wash ? `自助洗${wash.washSetDefaultTime}分钟` : <Skeleton width={110} height={22} />}
            {wash && <Price yuan={wash.factoryPrice} />}
          </h3>
          {goods.failed && !wash ? (
            <button type="button" className={styles.retry} onClick={goods.reload}>
              价格加载失败，点击重试
            </button>
          ) : (
            <p>{wash?.carWashContent?.split(',').join(' | ')}</p>
          )}
        </div>
      </div>
      <PriceRows order={order} onOpen={onOpen} onLogIn={onLogIn} />
    </Card>
  )
}
