/*
 * Shows the details of one gift in a sheet at the bottom, where the driver sets a count before
 * taking it. The tags and the validity come from the goods themselves for a right, and from a
 * request for the package for a coupon. The count stays local while the sheet is open: closing
 * drops it, and only `onTake` hands it to the parent.
 */
import { useState } from 'react'
import { listOf } from '@/api/answer'
import { getProductPackageMicro } from '@/api/mall'
import { genarateCouponInfo } from '@/components/coupon/couponInfo'
import { DialogModel } from '@/components/dialog/DialogModel'
import { Button } from '@/components/parts/Button'
import { CloseButton } from '@/components/parts/CloseButton'
import { FootBar } from '@/components/parts/FootBar'
import { Price } from '@/components/parts/Price'
import { Tag } from '@/components/parts/Tag'
import { AppImage } from '@/components/pictures/AppImage'
import { rightOf } from '@/components/rights/rightMap'
import { enum_product_type } from '@/constants/mall'
import { useLoad } from '@/loading/useLoad'
import type { GiftGoods } from '@/models/giftGive'
import { getDateFormat } from '@/utils/dates'
import { Stepper } from '../shared/Stepper'
import styles from './goodsSheet.module.css'
import { couponTerms, rightTerms } from './goodsTerms'

interface GoodsSheetProps {
  goods: GiftGoods
  onClose: () => void
  onTake: (count: number) => void
}

const SELF_SERVICE = '3'

const isRight = ({ productType }: GiftGoods) => productType === enum_product_type.equity

/**
 * Needs no request, because the number of days is part of the goods: an `extend1` of 30 reads
 * "自购买起30天内可用".
 */
const rightFacts = ({ productCode, extend1 }: GiftGoods) => ({
  tags: [rightOf(productCode) === SELF_SERVICE ? '自助洗可用' : '全模式可用'],
  validity: `自购买起${extend1}天内可用`,
})

/** A package may hold different coupons; the facts are those of the first one. */
function useFacts(goods: GiftGoods) {
  // Hooks must run in the same order on each render, so this one is called for rights too, with
  // undefined in place of the key. Their facts are chosen below it.
  const first = useLoad(isRight(goods) ? undefined : goods.productCode, async () => {
    const [coupon] = await listOf(getProductPackageMicro({ ticketPackageCode: goods.productCode }))
    // An empty package ends as loaded without data, which `useFacts` tells apart from still
    // loading by `settled`.
    if (!coupon) return undefined
    const [start, end] = [coupon.startTime, coupon.endTime].map(moment => getDateFormat(moment, 'Y-M-D H:I:S'))
    return { tags: genarateCouponInfo(coupon).tags, validity: `${start} ~ ${end}` }
  })
  if (isRight(goods)) return rightFacts(goods)
  // Without data there are two cases: a load that has ended refers to the coupon as received, one
  // that still runs says it is loading. The empty `tags` let the sheet draw in both.
  return first.data ?? { tags: [], validity: first.settled ? '以领取后的券面为准' : '加载中...' }
}

export function GoodsSheet({ goods, onClose, onTake }: GoodsSheetProps) {
  // `||` also replaces 0, so goods that aren't in the cart open with 1, and goods with 3 open with
  // 3. This is read only when the sheet mounts; a later change of `goods.count` doesn't reach it.
  const [count, setCount] = useState(goods.count || 1)
  const { tags, validity } = useFacts(goods)
  const { intro, rules } = isRight(goods) ? rightTerms : couponTerms
  return (
    <DialogModel show position="bottom" label={goods.productName}>
      <div className={styles.sheet}>
        <AppImage className={styles.picture} src={goods.pictureUrl} />
        <CloseButton className={styles.close} onClick={onClose} />
        <div className={`scrolls ${styles.body}`}>
          <h2>{goods.productName}</h2>
          <p className={styles.tags}>
            {tags.map(tag => (
              <Tag key={tag} tone="accent">
                {tag}
              </Tag>
            ))}
          </p>
          <h3>可用时段</h3>
          <p>{validity}</p>
          <h3>使用须知</h3>
          {intro && <p>{intro}</p>}
          <ol>
            {rules.map(rule => (
              <li key={rule}>{rule}</li>
            ))}
          </ol>
        </div>
        <div className={styles.count}>
          <Price yuan={goods.cash} size="large" />
          <Stepper count={count} onStep={pieces => setCount(count + pieces)} />
        </div>
        <FootBar>
          <Button onClick={() => onTake(count)}>加购</Button>
        </FootBar>
      </div>
    </DialogModel>
  )
}
