/*
 * Holds what a web page can ask of the app, as a table from message type to action. The web page's
 * message handler looks up the function name and passes the message's data and a way to close the
 * page. Actions may return a promise, and only those listed in answered have their result sent
 * back. The data comes from outside as unknown, so each action narrows it by itself.
 */
import type { Vehicle } from '@/api/vehicles'
import { enum_message_type } from '@/constants/app'
import { pages } from '@/constants/pages'
import { enum_third_uid } from '@/constants/payment'
import { enum_tab_type } from '@/constants/tabs'
import { callHotLine } from '@/models/contact'
import { forgetDriver } from '@/models/forgetDriver'
import { gotoHomePage } from '@/models/homePage'
import { getOpenidAndLogin } from '@/models/silentLogin'
import { getDispatch, getState } from '@/models/storeFactory'
import { appEventCenter } from '@/platform/eventCenter'
import { openLocation } from '@/platform/mapApps'
import { navigateTo, reLaunch } from '@/platform/navigation'
import { notificationsPermissionModal } from '@/platform/permissionModals'
import { checkNotificationsPermission, requestNotificationsPermission } from '@/platform/permissions'

type Place = Parameters<typeof openLocation>[0]

type Action = (data: unknown, closePage: () => void) => unknown

/**
 * Skips the action if the data is missing or otherwise falsy, because the actions behind it take
 * the data apart at once and would throw on undefined.
 */
const withData =
  <Data>(run: (data: Data) => unknown): Action =>
  data =>
    data ? run(data as Data) : undefined

/**
 * The event goes out only after the dispatch has succeeded. A failure leaves it out and is
 * swallowed in the table below.
 */
async function linkPartner({ biz_content }: { biz_content: string }) {
  const { userId } = getState().userModel.userInfo
  await getDispatch()({
    type: 'thirdUserModel/decryptThirdUserInfo',
    payload: { biz_content, uuid: enum_third_uid.ZAZIV_NEW_KEY, userId },
  })
  appEventCenter().trigger('decryptThirdUserInfo', 1)
}

export const bridgeActions: Record<string, Action> = {
  [enum_message_type.BACK_PAGE]: (_, closePage) => closePage(),
  [enum_message_type.A0]: withData<{ deviceNo: string }>(({ deviceNo }) =>
    // also closes the machine's page below, from which the driver came to the web page
    reLaunch(pages.inBay.order({ deviceNo, type: 'webView' })),
  ),
  // The arrow keeps the message's data away from gotoHomePage, which gets just the tab.
  [enum_message_type.HOME]: () => gotoHomePage(enum_tab_type.main),
  [enum_message_type.USER_LOGOUT](_, closePage) {
    forgetDriver()
    closePage()
  },
  // void hides the promise from the caller, so nobody waits for the login, and the catch keeps a
  // failed one from surfacing as an unhandled rejection.
  [enum_message_type.USER_RELOAD]: () => void getOpenidAndLogin().catch(() => undefined),
  [enum_message_type.MY_COUPONS]: () => navigateTo(pages.account.coupons()),
  // Unlike the actions with withData, this one also runs without a car: undefined is then
  // dispatched and the page closes all the same.
  [enum_message_type.CAR_INFO](car, closePage) {
    getDispatch()({ type: 'couponModel/setCarBindNo', payload: car as Vehicle | undefined })
    closePage()
  },
  [enum_message_type.OPEN_LOCATION]: withData<Place>(openLocation),
  [enum_message_type.RELOAD_ZAZIV_USERCODE]: withData<{ biz_content: string }>(data =>
    linkPartner(data).catch(() => undefined),
  ),
  // A page may send the number as a number or a string: 12345 becomes '12345', while 0 or an empty
  // value becomes undefined.
  [enum_message_type.CALL_PHONE]: phone => callHotLine(phone ? String(phone) : undefined),
  [enum_message_type.CHECK_NOTIFICATIONS_PERMISSION]: checkNotificationsPermission,
  [enum_message_type.REQUEST_NOTIFICATIONS_PERMISSION]: () =>
    requestNotificationsPermission(['alert', 'badge', 'sound']),
  [enum_message_type.NOTIFICATIONS_PERMISSION_MODAL]: notificationsPermissionModal,
}

/** The web page waits for the results of these actions. */
export const answered: string[] = [
  enum_message_type.CHECK_NOTIFICATIONS_PERMISSION,
  enum_message_type.REQUEST_NOTIFICATIONS_PERMISSION,
]
