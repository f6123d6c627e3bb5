import { useStore } from 'zustand'
import { sameId } from '@/api/records'
import { enum_tab_type } from '@/constants/tabs'
import { callHotLine } from '@/models/contact'
import { gotoHomePage } from '@/models/homePage'
import { showModal } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { createPage, pageStack, topPage } from '@/platform/pageStack'
import { usePoll } from '@/platform/timing'
import { inTime } from '@/utils/inTime'
import { type Ended, judge, type Purchase, type PurchaseKind } from './purchase'
import { giveUp, isOwn, orderOf, purchases, release, sellerOf, turn, turnSilent } from './purchases'

const EVERY = 3000
/** For an order that nobody waits for. */
const SELDOM = 10_000

const kinds = new Map<string, PurchaseKind>()

export function purchaseKind<Order>(kind: PurchaseKind<Order>) {
  kinds.set(kind.name, kind)
  return kind
}

let loadKinds: () => Promise<unknown> = async () => undefined

/** The kinds come with the pages that sell them; after a new start the app fetches them all. */
export const connectKinds = (load: typeof loadKinds) => {
  loadKinds = load
}

async function kindOf({ kind }: Purchase) {
  if (!kinds.has(kind)) await loadKinds()
  return kinds.get(kind)
}

/** The open dialog about an order, which has to go once there is news of it. */
const said = new Map<string, () => void>()

interface Way {
  text: string
  run: () => void
  /** Where it leads. */
  address?: string
  /** Names the button that goes nowhere. */
  close?: string
}

export function say({ orderId }: Purchase, content?: string, way?: Way, isOnly = false) {
  const key = String(orderId)
  said.get(key)?.()
  said.delete(key)
  if (!content) return
  const withdraw = showModal({
    content,
    showCancel: !!way && !isOnly,
    cancelText: way?.close ?? '知道了',
    confirmText: way?.text,
    passes: !way,
    success: ({ confirm }) => confirm && way?.run(),
  })
  said.set(key, withdraw)
  if (way?.address) endOnArrival(way.address, withdraw)
}

/** The page on top already shows the news. A page of goods, which has no `orderId`, doesn't do so by itself. */
function isShown(address: string) {
  const [page, top] = [createPage(address), topPage()]
  return top?.path === page.path && sameId(top.params.orderId, page.params.orderId)
}

/** Takes a dialog away once its driver has come where it leads: it would cover the stop button there. */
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

/** The page that sold it goes on by itself; on any other the driver hears of it, and may go there. */
function finish(subject: string, order: Purchase, ended: Ended, { texts }: PurchaseKind) {
  const { end, address } = ended
  if (order.helpAt && isShown(order.helpAt)) return
  const seller = sellerOf(subject)
  const isThere = !!address && isShown(address)
  // that there is more of the same doesn't show by itself
  const isClear = seller?.isOnTop() || (isThere && !order.before)
  const text = texts[end]
  if (end === 'begun' || end === 'notStarted') {
    say(order, isClear ? undefined : text, isThere ? undefined : wayTo(end === 'begun' ? texts.way : '去处理', address))
  } else if (text && texts.forService?.includes(end)) say(order, `${text}\n订单号码：${order.orderId}`, callService)
  else say(order, text)
  seller?.onEnd(ended, order)
}

/** The driver has waited long enough in front of the screen. */
function tellLate(subject: string, order: Purchase, { texts }: PurchaseKind) {
  const seller = sellerOf(subject)
  // staying on the screen would invite to pay a second time
  const leads = texts.lateWay && seller?.isOnTop()
  const toOrders = { text: texts.lateWay ?? '', run: () => gotoHomePage(enum_tab_type.order) }
  say(order, texts.late, leads ? toOrders : undefined, true)
  seller?.onLate?.()
}

/** Another purchase of the same was paid: what it brought isn't to count for this one. */
async function recount(paid: Purchase, { count }: PurchaseKind) {
  if (!count) return
  const before = await inTime(count(paid.facts)).catch(() => undefined)
  for (const subject of Object.keys(purchases.getState())) {
    const order = orderOf(subject)
    if (order && before && sameId(order.facts.orderId, paid.facts.orderId)) turn(subject, { ...order, before })
  }
}

async function look(subject: string, left: () => boolean) {
  const asked = orderOf(subject)
  const kind = asked && isOwn(asked) && (await kindOf(asked))
  if (!kind) return
  const answer = await inTime(kind.ask(asked)).catch(() => undefined)
  const order = orderOf(subject)
  if (left() || !order || !isOwn(order)) return
  const next = judge(order, answer, Date.now())
  if ('end' in next) {
    if (next.end === 'unpaid') await giveUp(subject, order, kind)
    // it may start late, or again, when its driver has gone elsewhere
    else if (next.end === 'notStarted') release(subject, { ...order, helpAt: next.address })
    else turn(subject)
    finish(subject, order, next, kind)
    return next.end === 'begun' ? recount(order, kind) : undefined
  }
  if (next.released && !order.released) return release(subject, next)
  turn(subject, next)
  if (!answer) turnSilent(subject)
  if (next.told && !order.told) tellLate(subject, order, kind)
  else if (order.told && !next.told) say(order)
  const hasFailed = next.start?.stage === 'failed' && order.start?.stage !== 'failed'
  if (hasFailed && !sellerOf(subject)?.isOnTop()) say(order, kind.texts.notStarted, wayTo('去处理', order.soldAt))
}

function Followed({ subject, order }: { subject: string; order: Purchase }) {
  const every = order.released ? SELDOM : (kinds.get(order.kind)?.every ?? EVERY)
  usePoll(left => look(subject, left), order.money === 'asked' ? null : every, { behind: true })
  return null
}

/** Follows everything that is being bought to its end, whatever page is open. */
export function PurchaseWatch() {
  const all = useStore(purchases)
  return Object.entries(all).map(
    ([subject, entry]) =>
      typeof entry?.stage === 'object' && <Followed key={subject} subject={subject} order={entry.stage} />,
  )
}
