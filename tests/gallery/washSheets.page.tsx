/*
 * Opens the sheets a driver uses while paying for a wash: payment methods, rights, coupons and
 * points. Fixed sample data stands at the top, with the coupons passing through the same
 * conversions as server answers. The chosen right and the use of points are held as state and go
 * into `priceOrder` at each render, so the points sheet is drawn with current prices. One string
 * names the open sheet, and each sheet closes by clearing it.
 */
import { type ReactNode, useState } from 'react'
import { couponGroup } from '@/api/couponGroups'
import type { RightsItem } from '@/api/machineInfo'
import { CouponsList } from '@/buying/coupons/CouponsList'
import { transformCouponList } from '@/buying/coupons/orderCoupons'
import { priceOrder } from '@/buying/discounts/orderPrices'
import { PointsPopup } from '@/buying/discounts/PointsPopup'
import { RightsPopup } from '@/buying/discounts/RightsPopup'
import { getMicroConfigPayType, type PayTypeOption, walletOptions } from '@/buying/payment/payOptions'
import { SelectPayType } from '@/buying/payment/SelectPayType'
import type { OrderCoupon } from '@/models/orderCoupon'
import { getDispatch, getState } from '@/models/storeFactory'
import { showToast } from '@/platform/dialogs'
import styles from './gallery.module.css'

/**
 * Fills in a usable right and lets `more` override any field, which is why it is spread last.
 * Inside WashSheets the state variable `right` hides this helper.
 */
const right = (userEquitiesId: number, equitiesName: string, more: Partial<RightsItem> = {}): RightsItem => ({
  userEquitiesId,
  equitiesId: 1,
  equitiesName,
  payType: 6004,
  discountPrice: 12.5,
  isUseful: true,
  carNo: '',
  disableUsedReason: '',
  ...more,
})
/**
 * Shared by the rights that cannot be used; each of them adds its own code and reason.
 */
const locked = { isUseful: false, isNeedCarNo: true }

/**
 * The first two can be used. The others are refused for three different reasons: no plate bound, a
 * plate that differs from the car's, and no uses left today.
 */
const rightsList = [
  right(1, '畅洗月卡'),
  right(2, '建行信用卡免费洗车', { payType: 2508, discountPrice: 0 }),
  right(3, '商家会员', { ...locked, disableUsedCode: 'UNBOUND_CAR_NO', disableUsedReason: '权益未绑定车牌' }),
  right(4, '畅洗年卡', {
    ...locked,
    carNo: '浙A12345',
    disableUsedCode: 'UN_MATCH_CAR_NO',
    disableUsedReason: '与当前车牌不一致',
  }),
  right(5, '次卡', { ...locked, disableUsedCode: 'USE_TIMES_LIMIT', disableUsedReason: '今日次数已用完' }),
]

const day = 86_400_000
/**
 * The groups come in three shapes with different field names, and `couponGroup` is applied to each
 * before they are merged into one list. The coupon of the second group starts only tomorrow
 * although its `usableStatus` is 1, and one ticket of the first group has a `usableStatus` of 0.
 */
const coupons = transformCouponList(
  [
    {
      payType: 2008,
      coupon: [
        { ticketId: 1, ticketName: '满减洗车券', ticketType: '20', ticketParam1: 8, usableStatus: 1, ticketStatus: 0 },
        {
          ticketId: 2,
          ticketName: '精洗八折券',
          ticketType: '30',
          ticketParam1: 0.2,
          usableStatus: 0,
          ticketStatus: 0,
        },
      ],
    },
    {
      payType: 2501,
      coupon: [
        {
          f_ticket_id: 3,
          f_ticket_name: '周年庆洗车券',
          f_dpromotion_mode: '20',
          f_ticket_set_param1: 10,
          f_ticket_set_start_time: Date.now() + day,
          f_ticket_set_end_time: Date.now() + 30 * day,
          usableStatus: 1,
        },
      ],
    },
    { payType: 2512, typeName: '加油站', coupon: [{ id: 'QR1', money: 5, use: 1, endtime: '2030-01-01 23:59:59' }] },
  ].map(couponGroup),
  { id: 101 },
)

/**
 * The page works with 130 points, so the steps 20, 40 and 100 are within reach and 200 is not.
 */
const pointRule = { baseNum: 20, payRate: 0.05, payStep: [20, 40, 100, 200] }

/**
 * Reads the member from the store at the time of the call and replaces only the points, so the
 * other fields of the member survive.
 */
function giveMemberPoints(points: number) {
  const member = { ...getState().vipModel.userVipInfo, currentPoint: points }
  getDispatch()({ type: 'vipModel/updateUserVipInfo', payload: member })
}

/**
 * With 150 points the partner's account reaches the same steps as the member's 130.
 */
const partnerPoints = { pcitcUserId: '1', withoutPwd: 1, point: 150 }

export default function WashSheets() {
  // Holds a key of `sheets`, or the empty string when nothing is open.
  const [open, setOpen] = useState('')
  const [right, setRight] = useState<RightsItem>()
  const [coupon, setCoupon] = useState<OrderCoupon>()
  const [usePoint, setUsePoint] = useState(true)
  // The 130 here has to match the number given to `giveMemberPoints` below, or the prices and the
  // member in the store would disagree. The chosen coupon is not part of this calculation.
  const prices = priceOrder({ price: 25, rights: right, usePoint, points: 130, pointRule })
  const close = () => setOpen('')
  // Choosing a method only shows its title; `payType` is fixed at 1020, so the marked method does
  // not move.
  const payment = (configPayType: PayTypeOption[] = walletOptions) => (
    <SelectPayType
      show
      title="选择支付方式"
      configPayType={configPayType}
      payType={1020}
      setPayType={({ title }) => showToast(title)}
      hidePayType={close}
    />
  )
  // `setUsePoint` is passed as the change handler, so a change here alters `prices` and the text
  // under the buttons.
  const points = (payTypeList: PayTypeOption[] = walletOptions) => (
    <PointsPopup
      payTypeList={payTypeList}
      yjPoint={partnerPoints}
      onClose={close}
      onChange={setUsePoint}
      supported
      used={usePoint}
      pointRule={pointRule}
      prices={prices}
    />
  )
  const couponList = (list: OrderCoupon[]) => (
    <CouponsList
      coupons={list}
      chosen={coupon}
      couponListHide={close}
      chooseCoupon={next => {
        // The choice is kept in the page, so the list shows it as chosen when it is opened again.
        // `next` may be undefined if the list allows choosing none.
        setCoupon(next)
        close()
      }}
    />
  )
  // No trade configurations are given, so these options rest on the partner's points alone.
  const partnerOptions = getMicroConfigPayType({ factoryDeviceTradeConfigs: [] }, { partnerPoints })
  // Functions rather than elements, so only the open sheet is built. An empty `open` finds no
  // entry, and the optional call below then draws nothing.
  const sheets: Record<string, () => ReactNode> = {
    钱包: () => payment(),
    站点支付方式: () =>
      payment(getMicroConfigPayType({ factoryDeviceTradeConfigs: [{ type: 1 }] }, { restAmount: 12.5 })),
    易捷支付: () => payment(partnerOptions),
    权益: () => (
      <RightsPopup
        onClose={close}
        offered={rightsList}
        current={right}
        price={25}
        onChange={setRight}
        onEditCarNo={({ equitiesName }) => showToast(`绑定${equitiesName}`)}
      />
    ),
    优惠券: () => couponList(coupons),
    没有优惠券: () => couponList([]),
    积分: () => points(),
    易捷积分: () => points(partnerOptions),
  }
  return (
    <div className={styles.stack}>
      {Object.keys(sheets).map(name => (
        <button
          key={name}
          type="button"
          className={styles.button}
          onClick={() => {
            // The points are stored before the sheet opens, so a sheet that reads the member on
            // its first render already finds them.
            giveMemberPoints(130)
            setOpen(name)
          }}
        >
          {name}
        </button>
      ))}
      <p>
        {right?.equitiesName ?? '无权益'} {usePoint ? '用积分' : '不用积分'}
      </p>
      {sheets[open]?.()}
    </div>
  )
}
