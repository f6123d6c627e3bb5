/*
 * Walks the shop in a phone's browser from shelf to delivery: packages, cards bought for a car,
 * and gifts passed on to somebody else. A test opens a page, taps through it with buy and pay, and
 * uses turn to change what the service does at a chosen moment, such as a late payment or a new
 * price. That moment matters, because a change made too early is already part of the page and one
 * made too late has no effect on the step under test. What the page says is then waited for, and
 * in places compared with the records that desk returns.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'
import { signIn } from './support/signIn'

/**
 * Called as a function it yields a signed-in or guest phone; its own turn reaches the service
 * without going through one of the phones.
 */
const openPhone = preparePhones()

const DRIVER = 20001
const FRIEND = '20002'
/**
 * Position and permission belong together: without the permission the browser would refuse the
 * page the coordinates. Tests that don't depend on nearby stations leave this out.
 */
const inTown = { geolocation: { latitude: 30.2458, longitude: 120.205 }, permissions: ['geolocation'] }

/**
 * Every call opens a further phone, so a test can hold two product pages side by side.
 */
const product = (code: string) =>
  openPhone(`/#/subPackageMall/pages/mail/productDetail/index?productCode=${code}`, { userId: DRIVER, ...inTown })

/**
 * Matches the button for money (购买) as well as the one for bubbles (兑换). The pattern is anchored
 * at both ends, so a longer name that merely begins this way isn't tapped.
 */
const buy = (phone: Phone) => phone.getByRole('button', { name: /^立即(购买|兑换)$/ }).tap()

/**
 * Returns once the last button is tapped, not when the money has arrived, so the caller has to
 * wait for the outcome. The exact name is needed because gift pages have a button such as 确认支付
 * ￥29.9, which a match by substring would also find.
 */
async function pay(phone: Phone) {
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await phone.getByRole('button', { name: '确认支付', exact: true }).tap()
}

test('a package is found on its shelf, bought, and paid once', async () => {
  const phone = await openPhone('/#/subPackageMall/pages/mail/index?target=coupon', { userId: DRIVER, ...inTown })
  await phone.getByText('快洗 3 次卡包').tap()
  // Shows only if the page could use the position given by inTown.
  await phone.getByText('附近「钱江新城站」可用').waitFor()
  await phone.getByRole('heading', { name: '免费快洗券×3' }).waitFor()
  await buy(phone)
  await pay(phone)
  await phone.getByRole('heading', { name: '购买成功' }).waitFor()
  // An exact count, so that a purchase charged twice fails here although the page reports success.
  expect(await phone.desk('payments')).toHaveLength(1)
})

// Both kinds of goods go through the same steps; they differ only in their address and in the
// button that starts the purchase.
test.each([
  {
    goods: 'a package',
    page: 'subPackageMall/pages/mail/productDetail/index?productCode=PACK9101',
    button: /^立即购买/,
  },
  { goods: 'a monthly card', page: 'subPackageMycenter/pages/monthlyCard/index', button: /^去支付/ },
])('$goods whose money is long on its way isn’t offered a second time', async ({ page, button }) => {
  const phone = await openPhone(`/#/${page}`, { userId: DRIVER, ownClock: true, ...inTown })
  // Has to be set before the payment is made. The 300 seconds are far longer than the 48 that the
  // phone is let wait below, so the page gives up while the money is still out.
  await phone.turn('payments', 'late', { seconds: 300 })
  await phone.getByRole('button', { name: button }).tap()
  await pay(phone)
  await phone.getByText('正在确认支付结果').waitFor()
  await phone.pass(48)
  await phone.getByText('支付结果确认中，到账后会在此提示').waitFor()
  await phone.getByRole('button', { name: '确定' }).tap()
  // Waits for a button with this name and then reads its state once. A button still called 立即购买 or
  // 去支付 would let the test time out.
  expect(await phone.getByRole('button', { name: '支付确认中' }).isDisabled()).toBe(true)
  // The phone runs on its own clock, so two clocks must move: the service's by the full delay,
  // which lets the payment land, and then the phone's, which gives the page time to notice it.
  await phone.turn('clock', 'forward', { seconds: 300 })
  await phone.pass(12)
  await phone.getByRole('heading', { name: '购买成功' }).waitFor()
})

test('a driver whose wallet calls a paid package cancelled hears at once that it is bought', async () => {
  const phone = await product('PACK9101')
  // The wallet reports a cancellation although the money was taken. The page must therefore
  // believe the service and not the wallet.
  await phone.turn('payments', 'cancelled')
  await buy(phone)
  await pay(phone)
  await phone.getByText('付款已到账，购买成功。').waitFor()
  await phone.getByRole('button', { name: '去查看' }).tap()
  await phone.waitForURL('**/cardCoupon/index?**')
})

test('a card that is paid while its page is being loaded anew isn’t sold again without a word', async () => {
  const phone = await product('5-XIXI')
  await buy(phone)
  // the old page hears that the card is paid while the new one is on its way
  const reloading = phone.waitForRequest('/')
  // Together with the next route this forces one order of events: the reload asks for the new
  // document, only then is the old page's question about its order let through, the old page moves
  // to rightList, and only then does the new document come. Both routes must stand before pay, or
  // the old page could get its answer too early.
  await phone.route('**/pointOrder/get?*', async route => {
    await reloading
    await route.continue()
  })
  await phone.route('/', async route => {
    await phone.waitForURL('**/rightList/index?**')
    await route.continue()
  })
  await pay(phone)
  await phone.reload()
  await phone.getByText('付款已到账，购买成功。').waitFor()
})

test('bubbles buy without a wallet; a price that has changed is not paid', async () => {
  const phone = await product('PACK9104')
  await buy(phone)
  // Reached without pay: goods priced in bubbles are bought with the one tap.
  await phone.getByRole('heading', { name: '购买成功' }).waitFor()

  const other = await product('PACK9103')
  // The old price has to be on the page before the service changes it. Otherwise the page could
  // load with 29.9 at once and there would be nothing to refuse.
  await other.getByText('双站尝鲜礼包').first().waitFor()
  await openPhone.turn('mall', 'price', { skuId: '9103', cash: '29.9' })
  await buy(other)
  // Choosing the means of payment is enough to bring the refusal, which is why pay isn't used:
  // 确认支付 is never reached.
  await other.getByRole('radio', { name: '微信支付' }).tap()
  await other.getByText('价格已变动，请刷新后重试').waitFor()
  await other.getByText('29.9').first().waitFor()
})

test('asks before it sells what can only be used far away', async () => {
  const phone = await product('PACK9107')
  // Makes sure the page has already found that no station is near, since the question after the
  // tap depends on it.
  await phone.getByText('附近暂无可用站点').first().waitFor()
  await buy(phone)
  await phone.getByText(/最近的可用站点距你\d+千米，是否确认下单/).waitFor()
  await phone.getByRole('button', { name: '取消' }).tap()
  // Looks for this one product only, so other orders of the driver don't disturb the check.
  expect(await phone.desk('pointOrders')).not.toContainEqual(expect.objectContaining({ 商品: '宁波开业快洗券' }))
})

test('a gift goes from the shop through a chat to a friend, who alone can open it', async () => {
  const phone = await openPhone('/#/subPackageMall/pages/giftBuy/index', { userId: DRIVER, ownClock: true })
  // The package is named twice to put two of it in the basket, which makes the four gifts that the
  // friend is told of later.
  for (const goods of ['快洗 3 次卡包', '快洗 3 次卡包', '自助洗季卡', '社区畅洗卡'])
    await phone.locator('li', { hasText: goods }).getByRole('button', { name: '增加' }).tap()
  await phone.getByText('197.7').waitFor()
  await phone.getByRole('button', { name: '下一步' }).tap()
  await phone.getByRole('button', { name: '“一路平安，天天好心情”' }).tap()
  // the clock stands still, because the app doesn't wait long for the gift's poster
  await phone.clock.pauseAt(Date.now() + 60_000)
  // Listening starts before the tap that causes the upload, or a quick answer would be missed.
  const uploaded = phone.nextAnswer('bucket')
  await phone.getByRole('button', { name: /^确认支付/ }).tap()
  await uploaded
  await phone.clock.resume()
  await pay(phone)

  await phone.getByRole('button', { name: '送给一位好友' }).tap()
  const poster = phone.locator('figure img[src*=Uploads_front]')
  // A picture that failed to load has a natural width of 0, so this proves that the uploaded
  // poster can really be shown.
  expect(await poster.evaluate((picture: HTMLImageElement) => picture.naturalWidth)).toBe(750)

  // The friend's page opens in the same browser context and shares its localStorage. The identity
  // is stored under a prefixed key, which keeps it apart from the giver's, and it must be there
  // before the page opens.
  const uuid = crypto.randomUUID()
  await phone.turn('users', 'bind', { uuid, userId: FRIEND })
  await phone.evaluate(id => localStorage.setItem('phone 2 w_openid', JSON.stringify(id)), uuid)
  // The wait for the new page is started before the tap, so that its opening can't slip by.
  const [friend] = await Promise.all([
    phone.context().waitForEvent('page'),
    phone.getByRole('button', { name: /在好友的手机上打开/ }).tap(),
  ])
  const link = friend.url()
  await phone.says('赠送成功')
  await friend.getByText('From：林小满').waitFor()
  await friend.getByRole('button', { name: '点击拆礼物' }).tap()
  await friend.getByText('恭喜您成功获得4份礼物').waitFor()

  // openPhone takes a path, so the marker of the second phone and everything up to the host are
  // cut off. This time the giver opens the link and finds the gift gone.
  const second = await openPhone(link.replace('?phone=2', '').replace(/^https?:\/\/[^/]+/, ''), { userId: DRIVER })
  await second.getByRole('button', { name: '礼物已被领取' }).waitFor()
  await phone.reload()
  await phone.getByText('已领取').waitFor()
  // count doesn't wait. Without the wait for 已领取 a zero could just mean that the page hadn't
  // loaded yet.
  expect(await phone.getByRole('button', { name: '送给一位好友' }).count()).toBe(0)
})

test('a gift that is paid while its page is loaded anew can still be given, or kept', async () => {
  const phone = await openPhone('/#/subPackageMall/pages/giftPay/index', { userId: DRIVER })
  await phone.locator('li', { hasText: '自助洗季卡' }).getByRole('button', { name: '增加' }).tap()
  await phone.getByRole('button', { name: '下一步' }).tap()
  await phone.getByRole('button', { name: /^确认支付/ }).tap()
  // Two seconds are enough for the reload to begin before the money is there.
  await phone.turn('payments', 'late', { seconds: 2 })
  await pay(phone)
  await phone.reload()
  await phone.getByRole('button', { name: '送给一位好友' }).waitFor()
  await phone.getByRole('button', { name: '送给自己' }).tap()
  // The request is carried out at the service and only its answer is thrown away. The gift has
  // thus been received, but the page can't know it and may only say that it might be there.
  await phone.route('**/receiveGift?*', async route => {
    await route.fetch()
    await route.abort()
  })
  await phone.getByRole('button', { name: '点击拆礼物' }).tap()
  await phone.getByText('礼物可能已经在您的账户里').waitFor()
})

test('a gift whose money comes late is still there to be given', async () => {
  const phone = await openPhone('/#/subPackageMall/pages/giftBuy/index', { userId: DRIVER, ownClock: true })
  await phone.locator('li', { hasText: '自助洗季卡' }).getByRole('button', { name: '增加' }).tap()
  await phone.getByRole('button', { name: '下一步' }).tap()
  await phone.turn('payments', 'late', { seconds: 300 })
  await phone.getByRole('button', { name: /^确认支付/ }).tap()
  await pay(phone)
  await phone.getByText('正在确认支付结果').waitFor()
  await phone.pass(48)
  await phone.getByRole('button', { name: '确定' }).tap()
  // Leaves the payment page while the money is still out, so the news has to reach the driver on
  // another page, with 去查看 as the way back to the gift.
  await phone.goBack()
  await phone.turn('clock', 'forward', { seconds: 300 })
  await phone.pass(12)
  await phone.getByRole('button', { name: '去查看' }).tap()
  await phone.getByRole('button', { name: '送给一位好友' }).waitFor()
  await phone.goBack()
  // The basket was emptied by the purchase; goods still in it could be bought a second time by
  // mistake.
  await phone.getByRole('button', { name: '0 明细 ¥0' }).waitFor()
})

test("a merchant's card is bought from its code, with places for two cars", async () => {
  const phone = await openPhone('/autowashA0/rightMarket.html?productCode=5-XIXI', { userId: DRIVER })
  // The consent is already given when the page opens, so this tap withdraws it. The purchase is
  // refused, the second tap gives consent again, and the same button then works.
  await phone.getByRole('button', { name: '我已阅读并同意' }).tap()
  await phone.getByRole('button', { name: '立即开通' }).tap()
  await phone.says('请先同意会员条款说明')
  await phone.getByRole('button', { name: '我已阅读并同意' }).tap()
  await phone.getByRole('button', { name: '立即开通' }).tap()
  await pay(phone)
  // %2C is an encoded comma: two ids, one for each car. The pattern ends there, so a single id or
  // a third one doesn't match.
  await phone.waitForURL(/rightDetail\/index\?rightId=\d+%2C\d+$/)
})

test('a gift is paid at the price of now, and without its poster where that takes long', async () => {
  const phone = await openPhone('/#/subPackageMall/pages/giftBuy/index', { userId: DRIVER })
  await phone.locator('li', { hasText: '自助洗季卡' }).getByRole('button', { name: '增加' }).tap()
  await phone.getByRole('button', { name: '下一步' }).tap()
  // A handler that does nothing leaves the upload hanging, neither answered nor failed. The app
  // has to go on by its own time limit.
  await phone.route('**/bucket', () => undefined)
  await phone.turn('mall', 'price', { skuId: 9002, cash: 31.5 })
  await phone.getByRole('button', { name: '确认支付 ￥29.9' }).tap()
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await phone.getByText('价格已变动，请刷新后重试').waitFor()
  await phone.getByRole('button', { name: '确定' }).tap()
  await phone.getByRole('button', { name: '确认支付 ￥31.5' }).tap()
  // Set up after the refused attempt, so it can only catch an order sent at the new price, and
  // before pay, so it doesn't miss it.
  const ordered = phone.waitForRequest('**/pointOrder/v3/save')
  await pay(phone)
  expect((await ordered).postDataJSON()).toMatchObject({
    payPrice: 31.5,
    giftInfoCommand: { picUrl: expect.stringContaining('/gifts/') },
  })
  await phone.getByRole('button', { name: '送给一位好友' }).waitFor()
})

test('a gift whose goods are sold out by now leads back to the shop, where nothing is chosen', async () => {
  const phone = await openPhone('/#/subPackageMall/pages/giftBuy/index', { userId: DRIVER })
  await phone.locator('li', { hasText: '自助洗季卡' }).getByRole('button', { name: '增加' }).tap()
  await phone.getByRole('button', { name: '下一步' }).tap()
  // Changed after the goods were chosen, so the page learns of it only when it tries to order.
  await phone.turn('mall', 'status', { skuId: 9002, status: 0 })
  await phone.getByRole('button', { name: /^确认支付/ }).tap()
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await phone.getByRole('button', { name: '确定' }).tap()
  await phone.getByRole('button', { name: '0 明细 ¥0' }).waitFor()
  // Tapped to prove that the empty basket is real and not only displayed: the shop refuses to go
  // on.
  await phone.getByRole('button', { name: '下一步' }).tap()
  await phone.says('请选择礼品')
})

test('what was paid and not delivered is among the orders, with what becomes of the money', async () => {
  const phone = await product('PACK9107')
  await phone.turn('pointOrders', 'fail')
  await phone.getByText('附近暂无可用站点').first().waitFor()
  await buy(phone)
  // Answers the question whether to order although the usable station is far away.
  await phone.getByRole('button', { name: '确定' }).tap()
  await pay(phone)
  await phone.getByText(/订单号码：5100000\d\d/).waitFor()
  await phone.getByRole('button', { name: '关闭' }).tap()

  await phone.goto('/#/subPackageMall/pages/giftBuy/index')
  await phone.locator('li', { hasText: '自助洗季卡' }).getByRole('button', { name: '增加' }).tap()
  await phone.getByRole('button', { name: '下一步' }).tap()
  // Replaces the failure set above, so the two orders end differently: the first undelivered, the
  // second with its money going back.
  await phone.turn('pointOrders', 'refund')
  await phone.getByRole('button', { name: /^确认支付/ }).tap()
  await pay(phone)
  await phone.getByRole('button', { name: '关闭' }).tap()

  await phone.goto('/#/pages/index/index?tabIndex=6')
  await phone.getByRole('tab', { name: '好礼券/卡' }).tap()
  await phone.getByRole('article').filter({ hasText: '宁波开业快洗券' }).getByText('发放失败').waitFor()
  await phone.getByRole('tab', { name: '礼品券/卡' }).tap()
  // Tapped near its top left corner, since by default the tap would go to the middle of the card.
  await phone
    .getByRole('article')
    .filter({ hasText: '礼品卡' })
    .first()
    .tap({ position: { x: 20, y: 20 } })
  // Either wording is right, depending on whether the refund is still under way or already done
  // when the page looks.
  await phone.getByText(/¥29.9 (将|已)退回原支付账户/).waitFor()
})

test('a link to an order leads a guest to the login, and a driver home where there is none', async () => {
  const guest = await openPhone('/#/subPackageOrder/pages/cardCoupon/index?id=1')
  await guest.waitForURL('**/#/pages/login/login')
  const phone = await openPhone('/#/subPackageOrder/pages/giftGive/index?orderId=1', { userId: DRIVER })
  await phone.getByRole('heading', { name: '订单不存在' }).waitFor()
  // An order that doesn't exist won't appear on a second try, so unlike a network failure it must
  // offer no retry.
  expect(await phone.getByRole('button', { name: '重试' }).count()).toBe(0)
  await phone.getByRole('button', { name: '返回首页' }).tap()
  await phone.waitForURL(/pages\/index\/index|#\/$/)
  await phone.goto('/#/subPackageMycenter/pages/rightDetail/index?rightId=1')
  await phone.getByRole('heading', { name: '权益不存在' }).waitFor()
  await phone.getByRole('button', { name: '返回首页' }).waitFor()
})

test('a card that is for one car says that it still has none', async () => {
  const phone = await product('1-MONTH')
  await buy(phone)
  await pay(phone)
  await phone.getByText(/绑定车牌，绑定后即可使用/).waitFor()
})

test('a guest who logs in to buy goes on with the purchase', async () => {
  const phone = await openPhone('/#/subPackageMall/pages/mail/productDetail/index?productCode=3-PLATE', inTown)
  await buy(phone)
  await signIn(phone, '13800000001')
  // Appears without another tap on the buy button: the login carried the purchase through.
  await phone.getByRole('radio', { name: '微信支付' }).waitFor()
  expect(await phone.getByText('浙A36K7M').count()).toBe(1)
})
