import { createStore } from 'zustand/vanilla'
import { type Id, sameId } from '@/api/records'
import { addressInBar } from '@/platform/historyMirror'
import { getStorage, removeStorage, setStorage, storedKeys } from '@/platform/storage'
import { inShortTime } from '@/utils/inTime'
import { type Ended, type Purchase, type PurchaseKind, TIME_TO_CLOSE, TIME_TO_FOLLOW } from './purchase'

interface Entry {
  stage: 'creating' | Purchase
  /** The last question to the service got no answer. */
  isSilent?: boolean
}

/** All purchases that haven't ended. The key ("subject") names the driver and what is bought, or at which machine. */
export const purchases = createStore<Record<string, Entry | undefined>>(() => ({}))

const KEY = 'Q_CWApp_PaidOrder '

export const stageOf = (subject: string) => purchases.getState()[subject]?.stage

/** Undefined while the order is still being created. */
export function orderOf(subject: string) {
  const stage = stageOf(subject)
  return typeof stage === 'object' ? stage : undefined
}

/** The driver to whom the phone belongs now. */
export const holder = () => getStorage<Id>('w_userid')

export const isOwn = ({ buyer }: Purchase) => sameId(buyer, holder())

/** Without a stage, the purchase has ended. Orders are stored, so that the app also follows them after a restart. */
export function setStage(subject: string, stage?: Entry['stage']) {
  purchases.setState({ [subject]: stage && { stage } })
  if (stage !== 'creating') setStorage(KEY + subject, stage)
}

const inBackground = (subject: string, orderId: Id) => `${subject} ${orderId}`

/** The app asks for this order in the background from now on, and the driver can buy something else. */
export function release(subject: string, order: Purchase) {
  if (orderOf(subject)?.orderId === order.orderId) setStage(subject)
  setStage(inBackground(subject, order.orderId), { ...order, released: true })
}

/** The driver waits for this order again, so the app no longer asks for it in the background. */
export function takeBack(subject: string, orderId: Id) {
  const order = orderOf(inBackground(subject, orderId))
  setStage(inBackground(subject, orderId))
  return order
}

/** True while the driver pays for the same thing with another order than this one in the background. */
export const isReplaced = (subject: string, { orderId, released }: Purchase) =>
  !!released &&
  Object.keys(purchases.getState()).some(other => stageOf(other) && inBackground(other, orderId) === subject)

export const followed = (orderId: Id) =>
  Object.keys(purchases.getState())
    .map(orderOf)
    .find(order => sameId(order?.orderId, orderId))

/** The driver has closed this phone's wallet for the order, but the service hasn't cancelled it yet. */
export function isGivenUp(orderId: Id) {
  const order = followed(orderId)
  return !!order?.released && order.money !== 'sent'
}

export const markSilent = (subject: string) =>
  purchases.setState(all => ({ [subject]: all[subject] && { ...all[subject], isSilent: true } }))

/** The wallet's answer can't reach the app any more, so only the service knows whether the order is paid. */
export const unanswered = (order: Purchase): Purchase =>
  order.money === 'asked' ? { ...order, money: 'doubtful', since: Date.now() } : order

/** Until the returned function is called, a restarted app tells the driver again what became of this order. */
export function keepNews(order: Purchase, address?: string, unseenAt?: string) {
  const key = `${KEY}news ${order.orderId}`
  setStorage(key, { ...order, money: 'sent', released: true, news: { address, unseenAt } })
  return () => removeStorage(key)
}

const MINUTE = 60_000

/**
 * While a page is being loaded anew, the old one still hears of the order's end and leads on. The driver only sees the
 * new page, which sells the same again. If it starts within a minute, it tells them, unless the returned function has
 * been called: a driver who taps the old page has seen where it led.
 */
export const keepForReload = (order: Purchase, address?: string) =>
  keepNews({ ...order, since: Date.now() + MINUTE - TIME_TO_FOLLOW }, address, order.soldAt)

/** Follows the orders that were open when the app was closed. */
export function recallPurchases() {
  for (const key of storedKeys(KEY)) {
    const subject = key.slice(KEY.length)
    const order = getStorage<Purchase>(key)
    removeStorage(key)
    if (!order?.kind || Date.now() >= order.since + TIME_TO_FOLLOW) continue
    if (order.news?.unseenAt && order.news.unseenAt !== addressInBar()) continue
    // an earlier version of the app didn't note the buyer, and kept nothing after a log-out
    const recalled: Purchase = { buyer: holder(), ...order, recalled: true }
    if (order.money === 'sent' || Date.now() < order.since + TIME_TO_CLOSE) setStage(subject, unanswered(recalled))
    // the phone closed the app while the wallet was open: the driver only hears of this order if it is paid
    else if (recalled.money === 'asked' && !recalled.before) release(subject, { ...recalled, money: 'cancelled' })
  }
}

interface Seller {
  subject: string
  isOnTop: () => boolean
  onEnd: (ended: Ended, order: Purchase) => void
  onLate?: () => void
}

const sellers = new Set<Seller>()

/** Tells an open page about its purchases until the returned function is called. */
export function openSeller(seller: Seller) {
  sellers.add(seller)
  return () => void sellers.delete(seller)
}

/** Two open pages may sell the same thing. Then only the one opened last is told. */
export const sellerOf = (subject: string) => [...sellers].findLast(seller => seller.subject === subject)

const givingUp = new Map<string, Promise<unknown>>()

/** Before this, the coupon of the last order can't be used again. */
export const lastGivenUp = (subject: string) => givingUp.get(subject)

/**
 * Cancels an unpaid order, so that the driver can buy again. If the service hasn't cancelled it, it may be paid all the
 * same, and the app goes on asking for it in the background. More time at a machine shows there by itself.
 */
export function giveUp(subject: string, order: Purchase, { abandon, count }: PurchaseKind) {
  setStage(subject)
  const isOpen = Date.now() < order.since + TIME_TO_CLOSE && (order.money === 'doubtful' || !count)
  const gone = abandon ? inShortTime(abandon(order.orderId)) : Promise.reject(new Error('stays open'))
  const end = gone.then(
    // meanwhile the main page may have taken it for an order of another phone
    () => takeBack(subject, order.orderId),
    () => isOpen && release(subject, unanswered(order)),
  )
  givingUp.set(subject, end)
  return end
}
