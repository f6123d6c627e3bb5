/*
 * Heads the product screen with price, offer clock, name, description and the member level needed
 * to buy. The name of that level comes from the shared member models, which are refreshed from
 * here if they lack it. When the offer clock runs out, the product is reloaded, so that its price
 * and state come from the service again.
 */
import { useEffect } from 'react'
import { Tag } from '@/components/parts/Tag'
import { enum_product_type } from '@/constants/mall'
import { updateVipListModels } from '@/models/memberRefresh'
import { useSelector } from '@/models/useSelector'
import { priceText } from '@/utils/money'
import { ProductPrice } from '../shared/ProductPrice'
import { CountDownClock } from './CountDownClock'
import styles from './product.module.css'
import type { Product } from './useProduct'

function useLevelName(limitLevel = 0) {
  const name = useSelector(({ vipModel }) => vipModel.vipInfoList.find(({ level }) => level === limitLevel))
  // A product without a level limit has 0 here and never asks for a refresh.
  const isMissing = !!limitLevel && !name
  useEffect(() => {
    // The effect depends on a boolean, so a list that still lacks the level after the refresh
    // doesn't set off request after request.
    if (isMissing) updateVipListModels()
  }, [isMissing])
  return name?.vipName
}

export function ProductFacts({ product }: { product: Product }) {
  const level = useLevelName(product.limitLevel)
  const isRight = product.productType === enum_product_type.equity
  return (
    <header className={styles.facts}>
      <div className={styles.price}>
        <ProductPrice product={product} />
        {!!product.price && !product.point && <del>¥{priceText(product.price)}</del>}
        {product.offerEnds && !isRight && (
          <p className={styles.offer}>
            距离特惠结束还剩
            <CountDownClock end={product.offerEnds} onEnd={product.reload} />
          </p>
        )}
      </div>
      <h2>{product.productName}</h2>
      {product.productDesc && <p className={styles.gives}>{product.productDesc}</p>}
      {level && <Tag tone="accent">{level}以上可购买</Tag>}
    </header>
  )
}
