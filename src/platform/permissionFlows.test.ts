/*
 * Runs the flows that need a permission, from the check through the request to the message the
 * driver sees: scanning, choosing and saving pictures, Bluetooth and locating. The phone's answers
 * are put into the shared `native.permissions`, and messages are read from the dialog store.
 * Timers are fake, and each test starts without dialogs or pages on an Android phone. After each
 * test the tips must be gone, however the flow ended.
 */
import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { browserPermissions } from './browserPermissions'
import { device } from './device'
import { answerModal, dialogs } from './dialogs'
import { introTips } from './introTip'
import { getLocation } from './location'
import { native } from './native'
import { pageStack, topPage } from './pageStack'
import { mayStartBluetooth, type Permission, type PermissionResult, type PermissionService } from './permissions'
import { chooseImage, saveImageToPhotosAlbum } from './pictures'
import { providePosition } from './position'
import { scan } from './scan'

type Answers = Partial<Record<Permission, PermissionResult>>

/**
 * The title of the tip that was showing at each request, or undefined when there was none.
 */
let asked: (string | undefined)[]
const openSettings = vi.fn(async () => undefined)

/**
 * `before` answers checks and `after` answers requests. A permission that isn't named is granted,
 * so an empty `after` means that the driver allows everything.
 */
const phoneAnswers = (before: Answers, after: Answers = before) =>
  Object.assign(native.permissions, {
    check: async permission => before[permission] ?? 'granted',
    request: async permission => {
      asked.push(introTips.getState().tips[0]?.title)
      return after[permission] ?? 'granted'
    },
    openSettings,
  } satisfies Partial<PermissionService>)

/**
 * Modals titled '提示' differ only in their content, so that is returned; others are known by their
 * title. The toast counts only when there is no modal.
 */
function told() {
  const { modals, toast } = dialogs.getState()
  const [modal] = modals
  return modal?.title === '提示' ? modal.content : (modal?.title ?? toast?.text)
}

// The answers were written into an object that `native` keeps, so the browser's own functions have
// to be put back.
afterAll(() => Object.assign(native.permissions, browserPermissions))
beforeEach(() => {
  vi.useFakeTimers()
  asked = []
  device.platform = 'android'
  dialogs.setState({ modals: [], toast: undefined })
  pageStack.setState({ pages: [] })
})
afterEach(() => {
  expect(introTips.getState().tips).toEqual([])
  vi.runAllTimers()
})

// A granted camera isn't requested at all, and a tip shows only when the check said "denied". An
// unavailable camera is still requested, but without a tip, hence the undefined.
it.each<{ before: PermissionResult; after: PermissionResult; asks: unknown[]; says?: string }>([
  { before: 'granted', after: 'granted', asks: [] },
  { before: 'denied', after: 'granted', asks: ['相机权限使用说明'] },
  { before: 'denied', after: 'denied', asks: ['相机权限使用说明'], says: '需授权相机权限才能使用扫码功能' },
  { before: 'denied', after: 'blocked', asks: ['相机权限使用说明'], says: '相机权限未开启' },
  { before: 'unavailable', after: 'unavailable', asks: [undefined], says: '该设备不支持扫码功能' },
])('scans with a camera that is $before, then $after', async ({ before, after, asks, says }) => {
  phoneAnswers({ CAMERA: before }, { CAMERA: after })
  const fail = vi.fn()
  await scan({ fail })
  expect(asked).toEqual(asks)
  expect(told()).toBe(says)
  // `fail` gets the answer to the request, not that of the earlier check.
  expect(fail.mock.calls).toEqual(says ? [[after]] : [])
  expect(topPage()?.path).toBe(says ? undefined : '/pages/scan/scanScreen')
})

it.each([true, false])('opens the system settings only when the driver wants to: %s', async confirm => {
  phoneAnswers({ CAMERA: 'blocked' })
  await scan()
  // The mock is shared by the whole file, so earlier calls must not count here.
  openSettings.mockClear()
  answerModal(dialogs.getState().modals[0].key, { confirm, cancel: !confirm })
  expect(openSettings).toHaveBeenCalledTimes(confirm ? 1 : 0)
})

describe('choosing a picture', () => {
  const tip = '相机及相册权限使用说明'

  // `says` also tells whether the picker opens: undefined means that it does, and an empty string
  // means that it stays closed without a message.
  it.each<{ phone: string; before: Answers; after?: Answers; asks: unknown[]; says?: string; isSlow?: boolean }>([
    { phone: 'android', before: { CAMERA: 'denied' }, after: {}, asks: [tip] },
    {
      phone: 'android',
      before: { CAMERA: 'denied' },
      after: {},
      asks: [tip],
      isSlow: true,
      says: '权限已开启，请再点一次',
    },
    { phone: 'android', before: { CAMERA: 'denied', WRITE_EXTERNAL_STORAGE: 'denied' }, asks: [tip, tip], says: '' },
    { phone: 'android', before: { CAMERA: 'blocked' }, asks: [undefined], says: '相机权限未开启' },
    { phone: 'android', before: { WRITE_EXTERNAL_STORAGE: 'blocked' }, asks: [undefined], says: '存储权限未开启' },
    { phone: 'ios', before: { CAMERA: 'blocked' }, asks: [] },
    { phone: 'browser', before: { CAMERA: 'blocked' }, asks: [] },
  ])('on $phone with $before', async ({ phone, before, after, asks, says, isSlow }) => {
    device.platform = phone === 'ios' ? 'ios' : 'android'
    phoneAnswers(before, after)
    vi.stubGlobal('carwashShell', phone === 'browser' ? undefined : { permissions: native.permissions })
    // An inactive `userActivation` plays a tap that has expired while the driver was answering.
    // The picker then stays closed, and the driver is asked to tap again.
    vi.stubGlobal('navigator', { userActivation: { isActive: !isSlow } })
    // Answers the picker with "cancel" at once, so that `chooseImage` can finish without a real
    // file dialog.
    const open = vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
      this.dispatchEvent(new Event('cancel'))
    })
    await chooseImage({ count: 1 })
    expect(asked).toEqual(asks)
    expect(told()).toBe(says || undefined)
    expect(open).toHaveBeenCalledTimes(says === undefined ? 1 : 0)
  })
})

// The permission stays denied in all three cases, yet saving is tried. Its own outcome decides: a
// message about permission leads to the permission modal, another failure to the general toast.
it.each([
  { outcome: 'success', says: undefined },
  { outcome: 'Operation not permitted', says: '存储权限未开启' },
  { outcome: 'no space left', says: '保存失败，请重试' },
])('saving a picture ends with $outcome', async ({ outcome, says }) => {
  phoneAnswers({ WRITE_EXTERNAL_STORAGE: 'denied' })
  // An empty shell is enough to count as an app rather than a browser.
  vi.stubGlobal('carwashShell', {})
  vi.spyOn(native, 'savePicture').mockImplementation(async () => {
    if (says) throw new Error(outcome)
  })
  const success = vi.fn()
  await saveImageToPhotosAlbum({ filePath: '/a.png', success })
  expect(told()).toBe(says)
  expect(success).toHaveBeenCalledTimes(says ? 0 : 1)
})

// Without `after` the request changes nothing. Android starts when the permission is unavailable,
// while iOS starts even when it is denied and stops only when it is blocked.
it.each<{ phone: string; before: PermissionResult; after?: PermissionResult; starts: boolean }>([
  { phone: 'android', before: 'denied', after: 'granted', starts: true },
  { phone: 'android', before: 'denied', starts: false },
  { phone: 'android', before: 'unavailable', starts: true },
  { phone: 'ios', before: 'denied', starts: true },
  { phone: 'ios', before: 'blocked', starts: false },
])('Bluetooth that is $before on $phone, then $after, starts: $starts', async ({ phone, before, after, starts }) => {
  device.platform = phone
  const answers = { BLUETOOTH_SCAN: before, BLUETOOTH_PERIPHERAL: before }
  phoneAnswers(answers)
  // Set after `phoneAnswers`, which would otherwise replace it. It changes the shared answers as
  // well, so a check after the request sees the driver's new decision.
  vi.spyOn(native.permissions, 'request').mockImplementation(async () => {
    answers.BLUETOOTH_SCAN = after ?? before
    return answers.BLUETOOTH_SCAN
  })
  expect(await mayStartBluetooth(true)).toBe(starts)
})

describe('locating', () => {
  const here = { latitude: 30.2, longitude: 120.2 }
  const locate = vi.fn(async () => here)
  // Differs from the default tip, so the test can tell that the caller's own tip was shown.
  const permissionDesc = { title: '为什么', content: '' }

  const outcomeOf = async (isShowedTip: boolean) => {
    const [success, error] = [vi.fn(), vi.fn()]
    await getLocation({ isShowedTip, permissionDesc, success, error })
    return { success: success.mock.calls, error: error.mock.calls }
  }

  beforeEach(() => providePosition(locate))
  afterAll(() => providePosition())

  // The request is refused each time, but the message follows the code of the failure: 1 and 12
  // mean permission, 3 and 19 a weak signal, and 7 or no code the general toast.
  it.each([
    { code: 1, says: '定位权限未开启' },
    { code: 12, says: '定位权限未开启' },
    { code: 3, says: '当前网络不佳或GPS信号弱，请稍候尝试' },
    { code: 19, says: '当前网络不佳或GPS信号弱，请稍候尝试' },
    { code: 7, says: '定位获取失败，请点击重试！' },
    { code: undefined, says: '定位获取失败，请点击重试！' },
  ])('explains the failure $code after a refusal', async ({ code, says }) => {
    phoneAnswers({ ACCESS_FINE_LOCATION: 'denied' })
    locate.mockRejectedValueOnce({ code })
    expect(await outcomeOf(true)).toEqual({ success: [], error: [[{ code }, 'denied']] })
    expect(asked).toEqual(['为什么'])
    expect(told()).toBe(says)
  })

  // Without `isShowedTip` an unavailable permission doesn't end the flow: locating is still tried,
  // and its failure reaches `error` once.
  it('keeps quiet when the caller explains failures itself', async () => {
    phoneAnswers({ ACCESS_FINE_LOCATION: 'unavailable' })
    locate.mockRejectedValueOnce({ code: 1 })
    expect((await outcomeOf(false)).error).toHaveLength(1)
    expect(told()).toBeUndefined()
  })

  it('gives up at once on a phone that cannot locate', async () => {
    phoneAnswers({ ACCESS_FINE_LOCATION: 'unavailable' })
    // The failure is empty because `locate` was never called.
    expect(await outcomeOf(true)).toEqual({ success: [], error: [[{}, 'unavailable']] })
    expect(told()).toBe('设备不支持定位，无法使用该功能')
  })

  it('takes an empty fix for a failure', async () => {
    phoneAnswers({})
    expect(await outcomeOf(true)).toEqual({ success: [[here]], error: [] })
    vi.runAllTimers()
    const nowhere = { latitude: 0, longitude: 0 }
    locate.mockResolvedValueOnce(nowhere)
    // The position itself goes to `error`, without the permission as a second value.
    expect(await outcomeOf(true)).toEqual({ success: [], error: [[nowhere]] })
  })
})
