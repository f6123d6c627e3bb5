import { createStore } from 'zustand/vanilla'
import { type Id, sameId } from '@/api/records'
import { getStorage, removeStorage, setStorage, storedKeys } from '@/platform/storage'
import { inShortTime } from '@/utils/inTime'
import { type Ended, type Purchase, type PurchaseKind, TIME_TO_CLOSE } from './purchase'

interface Entry {
  stage: 'creating' | Purchase
  /** The service gives no answer for the moment. */
  isSilent?: boolean
}

/** Everything that is being bought, each under the subject that names who buys what. Pages show it; the app follows it. */
export const purchases = createStore<Record<string, Entry | undefined>>(() => ({}))

const KEY = 'Q_CWApp_PaidOrder '

export const stageOf = (subject: string) => purchases.getState()[subject]?.stage

/** Once it has been created. */
export function orderOf(subject: string) {
  const stage = stageOf(subject)
  return typeof stage === 'object' ? stage : undefined
}

/** Who holds the phone. */
export const holder = () => getStorage<Id>('w_userid')

export const isOwn = ({ buyer }: Purchase) => sameId(buyer, holder())

/** Leads a purchase to its next stage, or ends it. A phone that starts the app anew goes on from there. */
export function turn(subject: string, stage?: Entry['stage']) {
  purchases.setState({ [subject]: stage && { stage } })
  if (stage !== 'creating') setStorage(KEY + subject, stage)
}

/** Goes on behind the next purchase, which may begin. */
export function release(subject: string, order: Purchase) {
  if (orderOf(subject)?.orderId === order.orderId) turn(subject)
  turn(`${subject} ${order.orderId}`, { ...order, released: true })
}

export const followed = (orderId: Id) =>
  Object.keys(purchases.getState())
    .map(orderOf)
    .find(order => sameId(order?.orderId, orderId))

/** The driver has closed this phone's wallet for the order, but the service hasn't cancelled it yet. */
export function isGivenUp(orderId: Id) {
  const order = followed(orderId)
  return !!order?.released && order.money === 'doubtful'
}

export const turnSilent = (subject: string) =>
  purchases.setState(all => ({ [subject]: all[subject] && { ...all[subject], isSilent: true } }))

/** A wallet that was open has nobody to answer any more: only the service knows. */
export const unanswered = (order: Purchase): Purchase =>
  order.money === 'asked' ? { ...order, money: 'doubtful', since: Date.now() } : order

/** Takes up what was being bought when the app was left. */
export function recallPurchases() {
  for (const key of storedKeys(KEY)) {
    const order = getStorage<Purchase>(key)
    if (order?.kind && Date.now() < order.since + TIME_TO_CLOSE)
      // an earlier version of the app didn't note the buyer, and kept nothing after a log-out
      turn(key.slice(KEY.length), { buyer: holder(), ...unanswered(order), recalled: true })
    else removeStorage(key)
  }
}

/** The page that sells something, while it is open. */
interface Seller {
  subject: string
  isOnTop: () => boolean
  onEnd: (ended: Ended, order: Purchase) => void
  onLate?: () => void
}

const sellers = new Set<Seller>()

/** Lets an open page hear of its purchases; what it gives back ends that. */
export function openSeller(seller: Seller) {
  sellers.add(seller)
  return () => void sellers.delete(seller)
}

/** The same may be sold by two open pages: the one opened last goes on. */
export const sellerOf = (subject: string) => [...sellers].findLast(seller => seller.subject === subject)

const releases = new Map<string, Promise<unknown>>()

/** Completes once the last order under the subject holds nothing any more. */
export const released = (subject: string) => releases.get(subject)

/**
 * Makes room for the next purchase. An order that the service hasn't given up may still be paid: it is followed behind
 * the next one.
 */
export function giveUp(subject: string, order: Purchase, { abandon }: PurchaseKind) {
  turn(subject)
  const isOpen = order.money === 'doubtful' || !!abandon
  const gone = abandon ? inShortTime(abandon(order.orderId)) : Promise.reject(new Error('stays open'))
  const end = gone.then(
    () => undefined,
    () => isOpen && release(subject, unanswered(order)),
  )
  releases.set(subject, end)
  return end
}
