/*
 * Shows one product of the mall as a button that opens its page. The product's shelf decides the
 * look: rights get a large card with a thumbnail, others a small one with the facts in a column.
 * Both share the names and, apart from products sold for bubbles alone, the price.
 */
import type { IPointProduct } from '@/api/mall'
import { Bubbles } from '@/components/parts/Bubbles'
import { AppImage } from '@/components/pictures/AppImage'
import { rightOf } from '@/components/rights/rightMap'
import { enum_shelf } from '@/constants/mall'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { ProductPrice } from '../shared/ProductPrice'
import styles from './shelf.module.css'

/**
 * A string, because it is compared strictly with what rightOf returns.
 */
const MERCHANT_RIGHT = '5'

interface MallProductCardProps {
  product: IPointProduct
  shareId: string
}

/**
 * Both conditions are needed: the right's number counts only on the rights shelf, and other
 * products open the general page. useSale reads the parameter as shrareId, so the spelling has to
 * match.
 */
function open({ productCode, platformType }: IPointProduct, shrareId: string) {
  const isMerchants = platformType === enum_shelf.rights && rightOf(productCode) === MERCHANT_RIGHT
  const page = isMerchants ? pages.mall.ownGoods : pages.mall.product
  navigateTo(page({ productCode, shrareId }))
}

export function MallProductCard({ product, shareId }: MallProductCardProps) {
  const isLarge = product.platformType === enum_shelf.rights
  return (
    <button type="button" className={isLarge ? styles.large : styles.small} onClick={() => open(product, shareId)}>
      <span className={styles.scene}>
        <AppImage src={product.pictureUrl} />
      </span>
      {isLarge ? <WideFacts product={product} /> : <NarrowFacts product={product} />}
    </button>
  )
}

const Names = ({ product }: { product: IPointProduct }) => (
  <span className={styles.names}>
    <b>{product.productName}</b>
    <small>{product.productDesc}</small>
  </span>
)

const WideFacts = ({ product }: { product: IPointProduct }) => (
  <span className={styles.row}>
    <AppImage className={styles.thumbnail} src={product.previewImage} />
    <Names product={product} />
    <span className={styles.pill}>
      <ProductPrice product={product} />
    </span>
  </span>
)

function NarrowFacts({ product }: { product: IPointProduct }) {
  // Bubbles alone: 0 cash and 50 points put the amount beside a pill that says 兑换. With any cash,
  // or with neither, the pill holds the full price.
  const forBubbles = !product.cash && !!product.point
  return (
    <span className={styles.column}>
      <Names product={product} />
      <span className={styles.sale}>
        {forBubbles && <Bubbles amount={product.point} />}
        <span className={styles.pill}>{forBubbles ? '兑换' : <ProductPrice product={product} />}</span>
      </span>
    </span>
  )
}
