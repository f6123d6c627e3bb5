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
/** The service's number for this app; the operator's mini programs have other ones. */
const PHONE_APP = 1

const CHAT = `${settings.webOrigin}/im/qiYu.html`
const sources = ['我的客服', '站点详情', '订单详情', '意见反馈', '定位超时'] as const

export const hotLineNumber = (stationNum?: number) =>
  stationNum === WITH_OWN_LINE ? settings.secondPhone : getState().systemInfoModel.customerConfig.officialPhone

/** A link can name any number, so only the operator's own service lines are dialled. */
export const knownHotLine = (phone?: string) =>
  [settings.secondPhone, settings.bayPhone].find(line => line === phone) ?? hotLineNumber()

export const callHotLine = (phone?: string) => openLink(`tel:${phone || hotLineNumber()}`)

export const callStation = (station?: Pick<MachineStation, 'factoryDevice'>) =>
  callHotLine(hotLineNumber(station?.factoryDevice?.stationNum))

export const onlineService = (sourceIM: (typeof sources)[number]) => navigateToWeb(pageAddress(CHAT, { sourceIM }))

/**
 * The chat's address with the driver's session; undefined for any other page. Anybody can write a link to the chat, so
 * name and number come from the phone and never from the link.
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
