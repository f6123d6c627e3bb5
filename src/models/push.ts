import { bindPushUserApi } from '@/api/messageCentre'
import { TAB_LIST_3 } from '@/constants/tabs'
import { native, type PushEvent } from '@/platform/native'
import { navigateBack, navigateTo, navigateToWeb } from '@/platform/navigation'
import { getCurrentPages, MAIN_PAGE } from '@/platform/pageStack'
import { getDispatch } from './storeFactory'

/** Binds the phone's notifications to a number; without one, ends the binding of the previous number. */
export function mPaaSSetUserId(phone: string, previous = '') {
  const mobile = phone || previous
  bindPushUserApi({ loginStatus: phone ? 'ON' : 'OFF', mobile, thirdId: mobile }).catch(() => undefined)
  native.push.setUserId(phone)
}

/** Opens an address that a notification or a message names: a web page, a tab of the main page or a page. */
export function openMessageTarget(uri?: string, params?: string) {
  if (!uri) return
  const target = params ? `${uri}${uri.includes('?') ? '&' : '?'}${params}` : uri
  if (target.startsWith('http')) return navigateToWeb(target)
  if (!target.includes(MAIN_PAGE.slice(1))) return navigateTo(target)

  const pages = getCurrentPages()
  if (pages.length > 1 && pages[0].path === MAIN_PAGE) navigateBack({ delta: pages.length })
  const query = new URLSearchParams(target.split('?')[1])
  const item = query.has('index') ? TAB_LIST_3[Number(query.get('index'))] : undefined
  if (!item) return
  const currentTabItem = { ...item, query: { target: query.get('target') ?? '' } }
  getDispatch()({ type: 'bottomTabModel/changeTab', payload: { currentTabItem } })
}

/** Listens to opened notifications while the main page lives; returns what ends that. */
export function listenToPush() {
  native.push.indexComponentDidmount()
  const stop = native.push.listen(({ notificationType, data }: PushEvent) => {
    if (notificationType === 'ManualMessage') openMessageTarget(data?.uri, data?.params)
  })
  native.push.sendStoreMessagesToJs()
  return () => {
    native.push.indexComponentUnmount()
    stop()
  }
}
