/*
 * Lists the driver's coupons of one status page by page, beneath the banners. Each card gets a
 * link address and a callback that stores its coupon in `verified`, which opens the dialog with
 * the code. The list is read again when the page returns to the front and when that dialog closes.
 */
import { useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { type Coupon, getUserTicketListApi } from '@/api/coupons'
import noCoupons from '@/buying/coupons/noCoupons.svg'
import { CouponCard } from '@/components/coupon/CouponCard'
import { idOf } from '@/components/coupon/couponState'
import { LongList } from '@/components/list/LongList'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { StateView } from '@/components/parts/StateView'
import { enum_ticket_status } from '@/constants/products'
import { usePagedList } from '@/loading/usePagedList'
import { updateCouponCountModel } from '@/models/memberRefresh'
import { showToast } from '@/platform/dialogs'
import { usePageInFront, usePageParams } from '@/platform/page'
import { useReturn } from '@/platform/useReturn'
import { CouponBanners } from './CouponBanners'
import { linkOf } from './couponLink'
import styles from './coupons.module.css'
import { VerifyQrcodeModal } from './VerifyQrcodeModal'

export function UserTicketList({ ticketStatus }: { ticketStatus: enum_ticket_status }) {
  const { source } = usePageParams()
  // The coupon whose code is open. Undefined keeps the dialog closed.
  const [verified, verify] = useState<Coupon>()
  const list = usePagedList(
    async ({ page, pageSize }) => {
      try {
        const found = await dataOf(getUserTicketListApi({ ticketStatus, pageSize, pageNum: page }))
        // An answer without records counts as an empty page, not as a failure.
        return found?.records ?? []
      } catch (failure) {
        showToast(failureText(failure, '网络异常，优惠券加载失败'))
        // The toast only informs the driver. Without throwing again, the paged list would take the
        // failure for a finished load.
        throw failure
      }
    },
    { keyOf: idOf, mayShrink: true },
  )
  useReturn(usePageInFront(), list.reread)

  // a merchant may have taken the coupon while its code was open
  function closeCode() {
    // The dialog closes at once, without waiting for the list or the count. Both are refreshed on
    // every close, because `onClose` doesn't tell whether the code was used.
    verify(undefined)
    list.reread()
    updateCouponCountModel()
  }

  return (
    <>
      <PagedScrollView
        list={list}
        refresherEnabled
        empty={<StateView cause="empty" picture={noCoupons} title="暂无优惠券" isPart />}
        endText={ticketStatus === enum_ticket_status.unused ? '没有更多优惠券了' : '已显示近 1 年历史记录'}
      >
        <CouponBanners />
        <div className={styles.coupons}>
          <LongList>
            {list.items.map(coupon => (
              <CouponCard
                key={idOf(coupon)}
                coupon={coupon}
                linkAddress={linkOf(coupon, source)}
                onUnline={() => verify(coupon)}
              />
            ))}
          </LongList>
        </div>
      </PagedScrollView>
      <VerifyQrcodeModal couponId={verified?.ticketId} onClose={closeCode} />
    </>
  )
}
