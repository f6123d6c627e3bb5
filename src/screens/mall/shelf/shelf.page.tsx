/*
 * Lists the mall's products on a shelf for rights and one for coupons, each with its own load. A
 * platformType in the page parameters narrows the page to a single shelf. The page goes from
 * placeholder to content as soon as one shelf has products, and a full-page error appears only if
 * there is nothing to show. Pulling down reloads the shelves in use.
 */
import { type Ref, useEffect, useRef } from 'react'
import { listOf } from '@/api/answer'
import { getVipProductList, type IPointProduct } from '@/api/mall'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { enum_shelf } from '@/constants/mall'
import { type Load, useLoad } from '@/loading/useLoad'
import { useDriver } from '@/models/useDriver'
import { usePageTrack } from '@/models/usePageTrack'
import { usePageParams } from '@/platform/page'
import { MallProductCard } from './MallProductCard'
import styles from './shelf.module.css'

/** All products of this shelf belong to one partner. */
const PARTNER_SHELF = '100'
const PARTNER = '1000001'

/**
 * A tenantId from the parameters wins over the partner. For platformType '100' without one, the
 * result is platformType 100 with the partner's tenantId; for other shelves tenantId stays
 * undefined.
 */
function couponShelf({ platformType, tenantId }: Record<string, string>) {
  if (!platformType) return { tenantId }
  return {
    platformType: Number(platformType),
    tenantId: tenantId ?? (platformType === PARTNER_SHELF ? PARTNER : undefined),
  }
}

export default function MallListPage() {
  const params = usePageParams()
  const { userId, isSettled } = useDriver()
  usePageTrack({ pointNameEn: 'mail/index', pointNameCn: '优惠洗商品列表', userId, sourcePageNameEn: params.from })

  // the service shows its products to guests, too
  const viewer = isSettled ? (userId ?? 'guest') : undefined
  // With a platformType the key is undefined, as this shelf isn't part of the page then.
  const rights = useLoad(params.platformType ? undefined : viewer, () =>
    listOf(getVipProductList({ platformType: enum_shelf.rights })),
  )
  const coupons = useLoad(viewer, () => listOf(getVipProductList(couponShelf(params))))
  // Loading, emptiness and failure are judged by this list, so a shelf that isn't in use can't
  // hold up the page.
  const shelves = params.platformType ? [coupons] : [rights, coupons]
  const reload = () => {
    for (const shelf of shelves) shelf.reload()
  }

  const couponSection = useRef<HTMLElement>(null)
  // A ref, because the wish is to be met once and changing it needs no new render.
  const isWanted = useRef(params.target === 'coupon')
  // Waits for both shelves, since rights arriving later would push the coupons down again. The
  // wish is cleared first, so a later reload doesn't move the page. Without rights the coupons
  // already come first and nothing scrolls.
  useEffect(() => {
    if (!isWanted.current || !rights.settled || !coupons.settled) return
    isWanted.current = false
    if (rights.data?.length) couponSection.current?.scrollIntoView({ behavior: 'smooth' })
  }, [rights.settled, rights.data, coupons.settled])

  const isEmpty = shelves.every(({ data }) => !data?.length)
  const isLoaded = shelves.every(({ settled }) => settled)
  if (isEmpty && !isLoaded) return <ShelvesPlaceholder />
  const failed = shelves.find(({ failed }) => failed)
  // The failed load's own reload is replaced, so that retrying loads every shelf in use.
  if (isEmpty && failed) return <StateView cause={{ ...failed, reload }} title="商品加载失败" />
  const shareId = params.promotionId ?? ''
  return (
    <PagedScrollView
      refresherEnabled
      refresherTriggered={!isLoaded}
      refresherRefresh={reload}
      refresherBackground="#f0f2f5"
    >
      {isEmpty && <StateView cause="empty" title="暂无可购买的商品" />}
      <Shelf title="超值权益" promise="专享超值优惠，为你省更多" load={rights} shareId={shareId} />
      <Shelf
        title="优惠好券"
        promise="畅洗无门槛，越买越省心"
        load={coupons}
        shareId={shareId}
        section={couponSection}
      />
    </PagedScrollView>
  )
}

interface ShelfProps {
  title: string
  promise: string
  load: Load<IPointProduct[]>
  shareId: string
  section?: Ref<HTMLElement>
}

/**
 * A shelf that is empty or still loading takes no room. A failed one without data stays visible
 * with its own error, while the other shelf remains usable.
 */
function Shelf({ title, promise, load, shareId, section }: ShelfProps) {
  const { data } = load
  if (!data?.length && !load.failed) return null
  return (
    <section ref={section} className={styles.shelf}>
      <h2>{title}</h2>
      <p>{promise}</p>
      {data ? (
        <div className={styles.cards}>
          {data.map(product => (
            <MallProductCard key={product.id} product={product} shareId={shareId} />
          ))}
        </div>
      ) : (
        <StateView isPart cause={load} title="加载失败" />
      )}
    </section>
  )
}

const ShelvesPlaceholder = () => (
  <div className={styles.shelf}>
    <Skeleton width={96} height={22} />
    <div className={styles.cards}>
      <Skeleton width={343} height={270} />
      <Skeleton width={343} height={270} />
    </div>
  </div>
)
