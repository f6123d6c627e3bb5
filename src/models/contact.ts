import type { MachineStation } from '@/api/machineInfo'
import { settings } from '@/constants/settings'
import { openLink } from '@/platform/links'
import { navigateToWeb } from '@/platform/navigation'
import { getStorage } from '@/platform/storage'
import { pageAddress } from '@/utils/query'
import { readUrl } from '@/utils/readUrl'
import { logInSoon } from './quietLogin'
import { getState } from './storeFactory'

const WITH_OWN_LINE = 10002
/** The app, as opposed to the operator's mini programs. */
const PHONE_APP = 1

const CHAT = `${settings.webOrigin}/im/qiYu.html`
const sources = ['我的客服', '站点详情', '订单详情', '意见反馈', '定位超时'] as const

/** The service line for a machine, by its station number. */
export const hotLineNumber = (stationNum?: number) =>
  stationNum === WITH_OWN_LINE ? settings.secondPhone : getState().systemInfoModel.customerConfig.officialPhone

/** The number where it is a service line of ours, else the usual one: a link may name anybody's. */
export const knownHotLine = (phone?: string) =>
  [settings.secondPhone, settings.bayPhone].find(line => line === phone) ?? hotLineNumber()

export const callHotLine = (phone?: string) => openLink(`tel:${phone || hotLineNumber()}`)

/** Dials the service line of a station's machine. */
export const callStation = (station?: Pick<MachineStation, 'factoryDevice'>) =>
  callHotLine(hotLineNumber(station?.factoryDevice?.stationNum))

/** Opens the chat with customer service, which wants to know where the driver came from. */
export const onlineService = (sourceIM: (typeof sources)[number]) => navigateToWeb(pageAddress(CHAT, { sourceIM }))

/**
 * The chat's address with the driver's session. Anybody can make a link to it, so only the driver's own phone says who
 * writes. Nothing for any other page.
 */
export async function chatAddress(webUrl: string) {
  const url = readUrl(webUrl)
  if (`${url?.origin}${url?.pathname}` !== CHAT) return undefined
  const driver = () => getState().userModel.userInfo
  if (driver().userId === undefined) await logInSoon().catch(() => undefined)
  const { phone = '', nickname: name = '' } = driver()
  const sourceIM = sources.find(source => source === url?.searchParams.get('sourceIM')) ?? ''
  return pageAddress(CHAT, { token: getStorage('accessToken') ?? '', phone, name, platformIM: PHONE_APP, sourceIM })
}
