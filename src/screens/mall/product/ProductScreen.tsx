/*
 * Lays out a loaded product and ties together the three hooks behind it: which stations take it,
 * which car it is for, and how the purchase proceeds. The stations and the car are worked out
 * first and handed to the sale, which decides what a tap on the buy button leads to. Blocks of the
 * page appear as these hooks call for them, and two of them can be scrolled to from elsewhere on
 * the screen. The sale also supplies the payment sheet and the state of the success dialog.
 */
import { type RefObject, useRef } from 'react'
import type { Id } from '@/api/records'
import { BuyButton } from '@/buying/payment/BuyButton'
import { PaySuccessModal } from '@/buying/pointOrder/PaySuccessModal'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { FootBar } from '@/components/parts/FootBar'
import { ListRow } from '@/components/parts/ListRow'
import { AppImage } from '@/components/pictures/AppImage'
import { openRightMap, rightKindOf } from '@/components/rights/rightMap'
import { settings } from '@/constants/settings'
import { navigateToWeb } from '@/platform/navigation'
import { ProductPrice } from '../shared/ProductPrice'
import { alike } from './alike'
import { CarBlock } from './CarBlock'
import { PackageCoupon } from './PackageCoupon'
import { ProductFacts } from './ProductFacts'
import styles from './product.module.css'
import { StationBlock } from './StationBlock'
import { useCar } from './useCar'
import type { Product } from './useProduct'
import { useReach } from './useReach'
import { useSale } from './useSale'

const SELF_SERVICE = 3

function openRules(productCode: string) {
  // Kind 3 opens "ruleA0", a higher kind "ruleMerchant" and a lower one "rule".
  const right = rightKindOf(productCode)
  const page = right === SELF_SERVICE ? 'ruleA0' : right > SELF_SERVICE ? 'ruleMerchant' : 'rule'
  navigateToWeb(`${settings.webOrigin}/active/smooth/${page}.html`)
}

interface ProductScreenProps {
  product: Product
  userId: Id | undefined
  /**
   * Keeps the sign of the pull to refresh visible while the product is being loaded again.
   */
  refreshing: boolean
  /** The driver tapped "buy" as a guest and has logged in since: the purchase goes on without another tap. */
  goesOn: boolean
  /**
   * Sets or clears the flag above, which the page keeps, not this screen.
   */
  goOn: (goesOn: boolean) => void
}

/**
 * The rest holds goesOn and goOn, which pass untouched to the sale.
 */
export function ProductScreen({ product, userId, refreshing, ...login }: ProductScreenProps) {
  const reach = useReach(product, userId)
  const car = useCar(product, userId)
  const carBlock = useRef<HTMLElement>(null)
  const coupons = useRef<HTMLElement>(null)
  // The car and coupon blocks aren't drawn for each product. Their ref is then null and the call
  // does nothing.
  const show = (block: RefObject<HTMLElement | null>) => block.current?.scrollIntoView({ behavior: 'smooth' })
  // Needs the results of both hooks above, so it has to come after them. It gets a way to show the
  // car block because the sale itself knows nothing of the layout.
  const sale = useSale({ product, userId, car, reach, ...login, showCar: () => show(carBlock) })
  // The stations have a load of their own, so reloading the product alone could leave the old list
  // on screen.
  const refresh = () => {
    product.reload()
    reach.list.reload()
  }
  // An obstacle to the sale takes the place of the total and changes the look of the button, but
  // the tap still goes to the sale. Alike coupons are merged into one card before drawing, with
  // the position as the key where a template id is missing.
  return (
    <div className={`column ${styles.page}`}>
      <PagedScrollView refresherEnabled refresherTriggered={refreshing} refresherRefresh={refresh}>
        <AppImage className={styles.picture} src={product.pictureUrl} mode="widthFix" />
        <ProductFacts product={product} />
        <StationBlock reach={reach} productCode={product.productCode} showCoupons={() => show(coupons)} />
        {reach.isRight && !reach.isLocated && (
          <ListRow label="查看可用站点" onClick={() => openRightMap(product.productCode)} />
        )}
        {reach.isRight && <ListRow label="查看活动规则" onClick={() => openRules(product.productCode)} />}
        {car.isNeeded && <CarBlock ref={carBlock} car={car.car} />}
        {reach.coupons.length > 0 && (
          <section ref={coupons} className={styles.coupons}>
            <h2>商品详情</h2>
            {alike(reach.coupons).map(({ coupon, pieces }, index) => (
              <PackageCoupon
                key={coupon.templateId ?? index}
                coupon={coupon}
                pieces={pieces}
                productCode={product.productCode}
                reach={reach}
              />
            ))}
          </section>
        )}
      </PagedScrollView>
      <FootBar>
        {sale.obstacle ? (
          <span className={styles.over}>{sale.obstacle}</span>
        ) : (
          <span className={styles.total}>
            <ProductPrice product={product} />
          </span>
        )}
        <BuyButton className={sale.obstacle ? styles.off : ''} purchase={sale.order} onClick={sale.tap}>
          {product.cash ? '立即购买' : '立即兑换'}
        </BuyButton>
      </FootBar>
      {sale.order.sheet}
      <PaySuccessModal
        show={sale.isBought}
        needsPlate={sale.needsPlate}
        toggleShow={sale.close}
        source="ProductDetail"
        productType={product.productType}
        productCode={product.productCode}
      />
    </div>
  )
}
