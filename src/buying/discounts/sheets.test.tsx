/*
 * Renders the sheets in which a driver picks rights, wallets, points and coupons, taps them by
 * their visible text and checks what they report through their callbacks. Each test gets a newly
 * created app store, and what it rendered is removed afterwards. The table in the middle calls
 * pointsStatus directly, without rendering.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { coupon as read } from '@/api/coupons'
import type { RightsItem } from '@/api/machineInfo'
import { modelRegistry } from '@/models/modelRegistry'
import type { OrderCoupon } from '@/models/orderCoupon'
import { createApp } from '@/models/storeFactory'
import { dialogs } from '@/platform/dialogs'
import { CouponsList } from '../coupons/CouponsList'
import { getMicroConfigPayType } from '../payment/payOptions'
import { SelectPayType } from '../payment/SelectPayType'
import { priceOrder } from './orderPrices'
import { PointsPopup } from './PointsPopup'
import { pointsStatus } from './pointsStatus'
import { RightsPopup } from './RightsPopup'

// `void` drops the result of createApp, since vitest would run a function returned from beforeEach
// as a cleanup.
beforeEach(() => void createApp({ models: modelRegistry }))
afterEach(cleanup)

/**
 * getByText throws if no element or more than one matches, so each tap also checks that the text
 * is there exactly once.
 */
const tap = (name: string | RegExp) => fireEvent.click(screen.getByText(name))

it('takes a right back when it is tapped again, tells so only on 确定, and nothing where none was tapped', () => {
  const month = { userEquitiesId: 1, equitiesName: '月卡', isUseful: true, payType: 6004 } as RightsItem
  const rightsList = [month, { ...month, userEquitiesId: 2, equitiesName: '次卡', isUseful: false }]
  const onChange = vi.fn()
  const none = () => {}
  const popup = { offered: rightsList, current: month, price: 15, onChange, onClose: none, onEditCarNo: none }
  render(<RightsPopup {...popup} />)
  // This right isn't useful, so the tap must leave the selection at 月卡, and 确定 then has no change
  // to report.
  tap('次卡')
  tap('确定')
  tap('月卡')
  expect(onChange).not.toHaveBeenCalled()
  // Only now is the removal reported, as undefined. The popup isn't rendered again with a new
  // `current`, so the taps that follow work on the selection it keeps itself.
  tap('确定')
  expect(onChange).toHaveBeenLastCalledWith(undefined)
  tap('月卡')
  tap('确定')
  expect(onChange).toHaveBeenLastCalledWith(month)
})

it('offers only the wallets that the station takes', () => {
  const configPayType = getMicroConfigPayType({ factoryDeviceTradeConfigs: [{ type: 1 }] }, { restAmount: 0.01 })
  const setPayType = vi.fn()
  render(<SelectPayType show configPayType={configPayType} setPayType={setPayType} hidePayType={() => {}} />)
  // All three names must be on screen, or the tap would throw. Three taps give two reported types,
  // because a wallet that the station doesn't take must not reach setPayType.
  for (const name of ['支付宝支付', '微信支付', '免密支付']) tap(name)
  expect(setPayType.mock.calls.map(([{ type }]) => type)).toEqual([1020, 9005])
})

it.each([
  { order: {}, text: '100积分抵用5元', locked: false },
  { order: { supported: false }, text: '该站点不支持使用积分' },
  { order: { points: 15 }, text: '满20积分才可用' },
  { order: { rightsType: 2508 }, text: '本单0元无需抵用积分' },
  { order: { payType: 4000 }, text: '本单0元无需抵用积分' },
  { order: { prices: { due: 0.02, byPoints: 0, pointsSpent: 0 } }, text: '金额过低不能使用' },
])('says "$text" of the points for $order', ({ order, text, locked = true }) => {
  // The text takes its numbers from these prices, not from the 130 points owned: 100 points for 5
  // yuan. No baseNum is given, so the row with 15 points is measured against the default of 20.
  const prices = { due: 17, byPoints: 5, pointsSpent: 100 }
  expect(pointsStatus({ supported: true, points: 130, prices, ...order })).toEqual({ text, locked })
})

it("leaves the member's own points alone when those of the fuel company pay", () => {
  const onChange = vi.fn()
  const onClose = vi.fn()
  const open = (point: number) => {
    // Only the number of the fuel company's points differs between the two rounds: with 150 the
    // sheet stays open on 确定, with 200 it closes. The price is 15 both times.
    const yjPoint = { pcitcUserId: '1', withoutPwd: 1, point }
    const payTypeList = getMicroConfigPayType({ factoryDeviceTradeConfigs: [] }, { partnerPoints: yjPoint })
    const own = { supported: true, used: true, prices: priceOrder({ price: 15 }) }
    const popup = { ...own, payTypeList, yjPoint, onClose, onChange }
    render(<PointsPopup {...popup} />)
  }
  open(150)
  tap('确定')
  expect(onClose).not.toHaveBeenCalled()
  // The first popup has to go, or the next tap would find two buttons named 确定.
  cleanup()
  open(200)
  tap('确定')
  expect(onClose).toHaveBeenCalledOnce()
  expect(onChange).not.toHaveBeenCalled()
})

it('shows fifty coupons at a time and refuses one that starts later', () => {
  const coupon = (ticketId: number): OrderCoupon => ({
    ...read({ ticketId, ticketName: `券${ticketId}`, usableStatus: ticketId > 100 }),
    payType: 2501,
    startTime: ticketId === 101 ? new Date(2099, 0, 2).getTime() : undefined,
  })
  // Ids 1 to 100 are unusable and 101 to 120 usable. As 券101 is expected at the top, the list must
  // move usable coupons to the front.
  const couponsList = Array.from({ length: 120 }, (_, index) => coupon(index + 1))
  const chooseCoupon = vi.fn()
  render(<CouponsList coupons={couponsList} chooseCoupon={chooseCoupon} couponListHide={() => {}} />)
  const count = () => screen.getAllByText(/^券/).length
  expect([count(), screen.getAllByText(/^券/)[0].textContent]).toEqual([50, '券101'])
  tap('加载更多优惠券')
  tap('加载更多优惠券')
  // Two taps go from 50 to 100 to 120, and then the button is gone. queryByText returns null for
  // it where getByText would throw.
  expect([count(), screen.queryByText('加载更多优惠券')]).toEqual([120, null])

  tap('券101')
  // Months count from 0 in Date, so the start of 券101 is 2 January 2099. The tap must explain this
  // in a dialog instead of choosing the coupon.
  expect(dialogs.getState().modals.at(-1)?.content).toContain('2099-01-02')
  expect(chooseCoupon).not.toHaveBeenCalled()
  tap('券102')
  // The ids start at 1, so 券102 sits at index 101.
  expect(chooseCoupon).toHaveBeenCalledWith(couponsList[101])
})
