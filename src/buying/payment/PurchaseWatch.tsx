import { useStore } from 'zustand'
import { sameId } from '@/api/records'
import { enum_tab_type } from '@/constants/tabs'
import { callHotLine } from '@/models/contact'
import { gotoHomePage } from '@/models/homePage'
import { showModal } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { createPage, pageStack, topPage } from '@/platform/pageStack'
import { usePoll } from '@/platform/timing'
import { inShortTime } from '@/utils/inTime'
import { type Ended, judge, type Purchase, type PurchaseKind, TIME_TO_CLOSE } from './purchase'
import {
  followed,
  giveUp,
  isOwn,
  isReplaced,
  keepForReload,
  keepNews,
  markSilent,
  orderOf,
  purchases,
  release,
  sellerOf,
  setStage,
} from './purchases'

/** Milliseconds between two questions for an order, and for one that its driver doesn't wait for. */
const EVERY = 3000
const SELDOM = 10_000

const kinds = new Map<string, PurchaseKind>()

export function purchaseKind<Order>(kind: PurchaseKind<Order>) {
  kinds.set(kind.name, kind)
  return kind
}

let loadKinds: () => Promise<unknown> = async () => undefined

/** A kind is known once the page that sells it has been loaded. Open orders of an earlier visit need theirs sooner. */
export const connectKinds = (load: typeof loadKinds) => {
  loadKinds = load
}

async function kindOf({ kind }: Purchase) {
  if (!kinds.has(kind)) await loadKinds()
  return kinds.get(kind)
}

/** By the order's id: closes the open dialog about it. */
const openDialogs = new Map<string, () => void>()

/** The dialog's button that leads on. */
interface Way {
  text: string
  run: () => void
  address?: string
  /** The text of the other button, which only closes the dialog. */
  close?: string
}

/** For a driver who was at a machine meanwhile. Without an answer, the driver still hears of the order. */
async function stillLeadsTo(address: string | undefined, order: Purchase) {
  async function ask() {
    const kind = isOwn(order) && (await kindOf(order))
    // measured from now, time that was bought doesn't hide that the machine has been given back meanwhile
    return kind ? kind.ask({ ...order, before: await kind.count?.(order.facts), news: { address } }) : undefined
  }
  const now = await inShortTime(ask()).catch(() => undefined)
  return isOwn(order) && (typeof now !== 'object' || !('end' in now) || now.address === address)
}

/** Replaces the open dialog about the order. Without a text, it is only closed. */
export function say(order: Purchase, content?: string, way?: Way, isOnly = false) {
  const key = String(order.orderId)
  openDialogs.get(key)?.()
  openDialogs.delete(key)
  if (!content) return
  const forget = way && !followed(order.orderId) ? keepNews(order, way.address) : undefined
  const close = showModal({
    content,
    showCancel: !!way && !isOnly,
    cancelText: way?.close ?? '知道了',
    confirmText: way?.text,
    passes: !way,
    isStillTrue: way && (() => stillLeadsTo(way.address, order)),
    success: ({ confirm }) => confirm && way?.run(),
    complete: forget,
  })
  function withdraw() {
    close()
    forget?.()
  }
  openDialogs.set(key, withdraw)
  if (way?.address) endOnArrival(way.address, withdraw)
}

/** True if the page on top shows this order and its news. A page of goods, which has no `orderId`, shows no news. */
function isShown(address: string) {
  const [page, top] = [createPage(address), topPage()]
  return top?.path === page.path && sameId(top.params.orderId, page.params.orderId)
}

/** Closes a dialog when the driver gets to the page to which it leads: it would cover the stop button there. */
function endOnArrival(address: string, withdraw: () => void) {
  const stop = pageStack.subscribe(() => {
    if (!isShown(address)) return
    stop()
    withdraw()
  })
}

const wayTo = (text = '查看', address?: string) =>
  address ? { text, address, run: () => void navigateTo(address) } : undefined

const callService: Way = { text: '联系客服', run: () => void callHotLine(), close: '关闭' }

/** The page that sold the order goes on by itself. On any other page, a dialog tells the driver and leads there. */
function finish(subject: string, order: Purchase, ended: Ended, { texts }: PurchaseKind) {
  const { end, address } = ended
  if (order.helpAt && isShown(order.helpAt)) return
  if (order.news && order.news.address !== address) return
  const seller = sellerOf(subject)
  const isThere = !!address && isShown(address)
  // more time for a running wash is easily overlooked
  const seesEnd = seller?.isOnTop() || (isThere && !order.before)
  // a driver who has cancelled the payment expects the order to be closed
  const text = order.money === 'cancelled' && end === 'closed' ? undefined : texts[end]
  if (end === 'begun' || end === 'notStarted') {
    say(order, seesEnd ? undefined : text, isThere ? undefined : wayTo(end === 'begun' ? texts.way : '去处理', address))
    if (seesEnd && !isThere) addEventListener('pointerdown', keepForReload(order, address), { once: true })
  } else if (text && texts.forService?.includes(end)) say(order, `${text}\n订单号码：${order.orderId}`, callService)
  else say(order, text)
  seller?.onEnd(ended, order)
}

/** Tells the driver that the payment takes longer, and gives the screen back. */
function tellLate(subject: string, order: Purchase, { texts }: PurchaseKind) {
  const seller = sellerOf(subject)
  // a driver who stays on this page might pay a second time
  const leads = texts.lateWay && seller?.isOnTop()
  const toOrders = { text: texts.lateWay ?? '', run: () => gotoHomePage(enum_tab_type.order) }
  say(order, texts.late, leads ? toOrders : undefined, true)
  seller?.onLate?.()
}

/** The driver has bought more time. It must not make another open order for the same machine look paid. */
function recount({ facts }: Purchase, before: Ended['has']) {
  for (const subject of Object.keys(purchases.getState())) {
    const order = orderOf(subject)
    if (order && before && sameId(order.facts.orderId, facts.orderId)) setStage(subject, { ...order, before })
  }
}

async function askForOrder(subject: string, left: () => boolean) {
  const asked = orderOf(subject)
  const kind = asked && isOwn(asked) && (await kindOf(asked))
  if (!kind) return
  const answer = await kind.ask(asked).catch(() => undefined)
  const order = orderOf(subject)
  if (left() || !order || !isOwn(order)) return
  // the time that was found may be for the driver's next payment
  if (order.before && (order.before !== asked.before || isReplaced(subject, order))) return
  const next = judge(order, answer, Date.now())
  if ('end' in next) {
    if (next.end === 'unpaid') giveUp(subject, order, kind)
    // the machine may still start, late or after a restart, while the driver is on another page
    else if (next.end === 'notStarted') release(subject, { ...order, helpAt: next.address })
    else setStage(subject)
    recount(order, next.has)
    return finish(subject, order, next, kind)
  }
  if (next.released && !order.released) return release(subject, next)
  setStage(subject, next)
  if (!answer) markSilent(subject)
  if (next.told && !order.told) tellLate(subject, order, kind)
  else if (order.told && !next.told) say(order)
  const hasFailed = next.start?.stage === 'failed' && order.start?.stage !== 'failed'
  if (hasFailed && !sellerOf(subject)?.isOnTop()) say(order, kind.texts.notStarted, wayTo('去处理', order.soldAt))
}

function Followed({ subject, order }: { subject: string; order: Purchase }) {
  const isWaitedFor = !order.released && Date.now() < order.since + TIME_TO_CLOSE
  const every = isWaitedFor ? (kinds.get(order.kind)?.every ?? EVERY) : SELDOM
  usePoll(left => askForOrder(subject, left), order.money === 'asked' ? null : every, { behind: true })
  return null
}

/** Asks the service for all open orders, whatever page is open. */
export function PurchaseWatch() {
  const all = useStore(purchases)
  return Object.entries(all).map(
    ([subject, entry]) =>
      typeof entry?.stage === 'object' && <Followed key={subject} subject={subject} order={entry.stage} />,
  )
}
