/*
 * Turns the text of a scanned code into a single outcome: a page to open or a refusal to show.
 * findTarget checks the origin of the address, then reads a partner's machine number or picks a
 * route by path, and some branches look the machine up first. A target is only a function until
 * handleScanResult calls it, which leaves time to check that the scanner is still the top page.
 */
import { NO_RECORD, wasRefused } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { findStation } from '@/models/machineStation'
import { showLoading, showModal } from '@/platform/dialogs'
import { navigateToWeb, redirectTo, redirectToWeb } from '@/platform/navigation'
import { topPage } from '@/platform/pageStack'
import { A0Variant, inBayVariant } from '@/running/inBay'
import { readQuery } from '@/utils/query'
import { readUrl } from '@/utils/readUrl'

type Query = Record<string, string | undefined>
type Page = (query: Query) => string

/**
 * `content` is shown to the driver; `reason` is what handleScanResult resolves with.
 */
interface Refusal {
  reason: string
  content: string
}

type Target = (() => void) | Refusal

const unknownHost: Refusal = { reason: 'codeIllegal', content: '无法识别，请扫描正确二维码' }
const wrongCode: Refusal = { reason: 'codeIllegal', content: '您扫描的二维码不正确' }
const noAnswer: Refusal = { reason: '网络异常', content: '网络异常，请重试' }
const outsideCode: Refusal = { reason: '请扫描洗车机内部二维码', content: '请扫描洗车机内部二维码' }

const TUNNEL_MACHINE = 40

const replaceBy = (address: string) => () => redirectTo(address)

/** Throws if there is no answer, since the code may still be right. */
async function findMachine(deviceNo: string) {
  const endLoading = showLoading()
  try {
    // The `await` matters: without it a rejection would bypass the catch, and the loading sign
    // would end before the answer.
    return await findStation({ deviceNo })
  } catch (failure) {
    // A definite "no such machine" becomes undefined, so callers can refuse the code itself.
    if (failure === NO_RECORD || wasRefused(failure)) return undefined
    throw failure
  } finally {
    endLoading()
  }
}

/**
 * Passes on `factoryId` alone and drops other parameters, unlike pageWithQuery, where `&a=1`
 * survives.
 */
const washAt =
  (page: Page) =>
  ({ factoryId }: Query): Target =>
    factoryId ? replaceBy(page({ factoryId })) : wrongCode

const pageWithQuery =
  (page: Page) =>
  (query: Query): Target =>
    replaceBy(page(query))

/**
 * Undefined means the machine has no in-bay variant: inBay then refuses the code, while
 * partnerMachine falls back to the tunnel or gantry page.
 */
function inBayPage(machine: MachineStation, deviceNo: string) {
  const variant = inBayVariant(machine)
  return variant && (variant === A0Variant.guided ? pages.inBay.parking : pages.inBay.order)({ deviceNo })
}

async function inBay({ deviceNo }: Query): Promise<Target> {
  const machine = deviceNo && (await findMachine(deviceNo))
  const page = machine && inBayPage(machine, deviceNo)
  return page ? replaceBy(page) : wrongCode
}

const webPageAbove = (_query: Query, address: string) => () => navigateToWeb(address)

/**
 * Keys are matched as parts of the path and the first hit wins, so a new key must not be contained
 * in a path meant for a later one.
 */
const routes: Record<string, (query: Query, address: string) => Target | Promise<Target>> = {
  '/pay/autowash.html': washAt(pages.gantry.start),
  '/appointment-pay.html': washAt(pages.gantry.start),
  '/pay/autowash-tunnel.html': washAt(pages.tunnel.code),
  '/pay/autowash-a0.html': inBay,
  '/pay/autowash-a02.html': pageWithQuery(pages.inBay.parking),
  '/pay/kestroWash.html': pageWithQuery(pages.rentedBay.gate),
  '/halvo/halvoRefuel.html': pageWithQuery(pages.refuelling.parking),
  '/autowashA0/rightMarket.html': pageWithQuery(pages.mall.ownGoods),
  '/active/gas-freewash-micro.html': webPageAbove,
  '/active/act-washticket.html': webPageAbove,
  '/autowashIntroduce.html': (_query, address) => () => redirectToWeb(address),
}

/** The codes of partners contain the machine's number in different places. The order is that of the partners' hosts. */
const partnerCodes: ((query: Query) => string | undefined)[] = [
  ({ WX_ALT }) => WX_ALT?.match(/^APPXCJ_XC\S{8}(.+)$/)?.[1],
  ({ deviceCode }) => deviceCode,
  ({ factoryNo }) => factoryNo,
]

async function partnerMachine(factoryId: string): Promise<Target> {
  const machine = await findMachine(factoryId)
  if (!machine) return wrongCode
  if (!machine.deviceWithTypeVO) return outsideCode
  const isTunnel = machine.deviceWithTypeVO.machineTypeId === TUNNEL_MACHINE
  return replaceBy(
    inBayPage(machine, factoryId) ??
      (isTunnel ? pages.tunnel.code : pages.gantry.start)({ factoryId, source: 'third' }),
  )
}

async function findTarget(text: string): Promise<Target> {
  // The address ends at white space or `|`, so words before it and a trailing `|x` fall away.
  const [address = ''] = text.match(/https?:[^\s|]+/) ?? []
  const origin = readUrl(address)?.origin
  if (!origin) return unknownHost
  const [path = '', search = ''] = address.split('?')
  const query: Query = readQuery(search.split('#')[0])

  // Other hosts give -1, which finds no reader in `partnerCodes` and leaves `deviceNo` undefined.
  const partner = settings.partnerCodeHosts.findIndex(host => origin === `https://${host}`)
  const deviceNo = partnerCodes[partner]?.(query)
  if (deviceNo) return partnerMachine(deviceNo)

  // Origins are compared whole, so a longer host that merely begins with a known one fails. A
  // partner's code without a machine number gets here too.
  if (![settings.webOrigin, `https://${settings.partnerPageHost}`].includes(origin)) return unknownHost
  const [, findPage] = Object.entries(routes).find(([fragment]) => path.includes(fragment)) ?? []
  return findPage ? findPage(query, address) : wrongCode
}

/** Resolves with the reason if no page was opened. */
export async function handleScanResult(text: string): Promise<string | undefined> {
  // Noted before the look-up, since the driver may go elsewhere while it runs.
  const scanner = topPage()?.key
  const target = await findTarget(text).catch(() => noAnswer)
  const left = topPage()?.key !== scanner
  if (typeof target === 'function') {
    if (!left) target()
    return undefined
  }
  // After the driver has left, no modal appears, but the reason is still returned for the caller.
  if (!left) showModal(target.content)
  return target.reason
}
