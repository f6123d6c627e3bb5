/*
 * Loads a product for the current viewer and chooses between the product screen, a notice and a
 * skeleton. The wish to go on buying after a login is kept here, above the screen, so it outlives
 * a screen that is taken down while the product loads again.
 */
import { useState } from 'react'
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { useDriver } from '@/models/useDriver'
import { usePageTrack } from '@/models/usePageTrack'
import { navigateBack } from '@/platform/navigation'
import { usePageParams, usePageTitle } from '@/platform/page'
import { ProductScreen } from './ProductScreen'
import styles from './product.module.css'
import { useProduct } from './useProduct'

export default function ProductDetailPage() {
  const { productCode, from } = usePageParams()
  const { userId, isSettled } = useDriver()
  usePageTrack({
    pointNameEn: 'mail/productDetail/index',
    pointNameCn: '优惠中心商品详情',
    extend3: productCode,
    userId,
    sourcePageNameEn: from,
  })
  // the service shows its products to guests, too
  const viewer = isSettled ? (userId ?? 'guest') : undefined
  // The viewer is undefined until the login state is settled, then the driver's id or "guest". A
  // login therefore changes it.
  const { product, ...load } = useProduct(productCode, viewer)
  usePageTitle(product?.productName)
  // after the login the product is loaded again for the driver, and the purchase then goes on
  const [goesOn, goOn] = useState(false)

  if (product)
    return <ProductScreen product={product} userId={userId} refreshing={!load.settled} goesOn={goesOn} goOn={goOn} />
  // Null is the answer for an unknown product, while undefined means that none has come yet and
  // leads on to the failure or the skeleton.
  if (product === null || !productCode)
    return <StateView cause="notFound" title="商品不存在或已下架" action={{ text: '返回', run: navigateBack }} />
  if (load.failed) return <StateView cause={load} title="商品加载失败" />
  return (
    <div className={styles.loading}>
      <Skeleton width={375} height={300} />
      <Skeleton width={120} height={28} />
      <Skeleton width={220} height={20} />
      <Skeleton width={343} height={66} />
    </div>
  )
}
