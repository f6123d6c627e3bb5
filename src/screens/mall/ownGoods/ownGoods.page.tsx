/*
 * Sells a merchant's wash product for one year of use. The product and the nearest usable station
 * are loaded separately under the same key, so the page can show the product while the station is
 * still on its way. The foot starts the order with the loaded product's price and points; a
 * refusal reloads the product, and a delivery leads to the rights just bought. Until there is a
 * product, a placeholder tells loading, failure and absence apart.
 */
import { dataOf, listOf } from '@/api/answer'
import { getVipProductDetail } from '@/api/mall'
import { getEquitySite } from '@/api/rights'
import { usePointOrder } from '@/buying/pointOrder/usePointOrder'
import { StateView } from '@/components/parts/StateView'
import { MerchantCard } from '@/components/rights/MerchantCard'
import { MerchantPage } from '@/components/rights/MerchantPage'
import { MerchantTerms } from '@/components/rights/MerchantTerms'
import { pages } from '@/constants/pages'
import { type Load, useLoad } from '@/loading/useLoad'
import { useDriver } from '@/models/useDriver'
import { navigateBack, navigateTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { BuyBar } from './BuyBar'
import styles from './ownGoods.module.css'

/**
 * Ids 7 and 8 open the page of the right with "7,8". Without ids there is no right to open, so the
 * list of rights takes its place.
 */
const rightPage = (ids: unknown[]) =>
  ids.length ? pages.club.right({ rightId: ids.join() }) : pages.club.rights({ type: 2 })

/** A merchant sells a year of washes at the merchant's own stations. */
export default function GoodsDetailSelfPage() {
  const { productCode = '', shrareId } = usePageParams()
  const { isSettled } = useDriver()
  // Both loads have an undefined key until there is a product code and the state of the driver is
  // settled.
  const isReady = !!productCode && isSettled
  const goods = useLoad(isReady ? productCode : undefined, () => dataOf(getVipProductDetail({ productCode })))
  const site = useLoad(isReady ? productCode : undefined, async () => {
    const [nearest] = await listOf(getEquitySite({ equitiesId: productCode }))
    // An empty list and an entry without a station both become null, which differs from the
    // undefined of a load without a result.
    return nearest?.nearestUsableFactory ?? null
  })
  const order = usePointOrder({
    subject: productCode,
    tenantId: goods.data?.tenantId,
    onRefused: goods.reload,
    // The delivery may come without rights; the empty array then leads to the list.
    onDelivered: ({ userEquities }) =>
      navigateTo(rightPage((userEquities ?? []).map(({ userEquitiesId }) => userEquitiesId))),
  })

  // Null means that the service knows no such product, undefined that there is no answer yet. The
  // placeholder depends on this difference.
  const product = goods.data
  return (
    <>
      <MerchantPage
        title={product ? product.tenantName || '-' : ''}
        placeholder={!product && <Placeholder isUnknown={product === null || !productCode} goods={goods} />}
        foot={
          product && (
            <BuyBar
              product={product}
              purchase={order}
              buy={() =>
                order.buy({
                  goods: [{ skuId: product.skuId, count: 1 }],
                  cash: product.cash,
                  point: product.point,
                  shareId: shrareId,
                })
              }
            />
          )
        }
      >
        <MerchantCard seller={product?.tenantName} product={product?.productName} days={product?.extend1}>
          <span className={styles.promise}>天天免费洗，一卡双车用</span>
        </MerchantCard>
        <MerchantTerms station={site.data} productCode={product?.productCode} />
      </MerchantPage>
      {order.sheet}
    </>
  )
}

interface PlaceholderProps {
  isUnknown: boolean
  goods: Load<unknown>
}

function Placeholder({ isUnknown, goods }: PlaceholderProps) {
  // Goes first because without a product code the load has no key, and the driver would otherwise
  // be left with the progress ring.
  if (isUnknown)
    return <StateView cause="notFound" title="商品不存在或已下架" action={{ text: '返回', run: navigateBack }} />
  if (goods.failed) return <StateView cause={goods} title="商品加载失败" />
  return <div className="ring" role="progressbar" aria-label="加载中" />
}
