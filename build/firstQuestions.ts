import type { EarlyAnswers } from '../src/api/earlyAnswers'

type Id = number | string

interface Login {
  accessToken?: string
  userInfo: { userId: Id; keyValueMap?: { f_auto_no?: string } }
}

interface Station {
  id: Id
  factoryDeviceId: Id
  factoryDevice: { id: Id; boxUid?: string; stationNum?: Id }
  factoryBusinessA0?: { factoryAttributeCode_16?: Id }
}

interface Order {
  orderStatus?: number
}

interface Goods {
  goodsSkuVOs?: { id: Id; washSetDefaultTime?: Id }[]
}

interface Guest {
  openId: string
  userId: Id
}

/**
 * Written into the page as text, so it can use nothing from outside. The app takes an answer over when it sends exactly
 * the same request.
 */
export function askFirst(origin: string, guest: Guest, screen = '') {
  // a page in a frame, and a window that plays another phone, have no driver of their own
  if (window.frameElement || /[?&]phone=/.test(location.search)) return
  const LOGIN = '/auth/app/getInfoByUUID'
  const ORDER_LEFT_BEHIND = 1000
  const REFUSED = new Error('no data')
  const early: EarlyAnswers = new Map()
  window.earlyAnswers = early
  const headers: Record<string, string> = {}
  let driver: string | undefined
  const stored = (key: string) => JSON.parse(localStorage.getItem(key) ?? '""')

  async function send(address: string, body?: string) {
    const response = await fetch(address, {
      method: body ? 'POST' : 'GET',
      headers: body ? { ...headers, 'content-type': 'application/json' } : headers,
      body,
      credentials: 'include',
      cache: 'no-store',
      signal: AbortSignal.timeout(60_000),
    })
    const lead = Date.now() - Date.parse(response.headers.get('date') ?? '')
    return { driver, status: response.status, ok: response.ok, lead, text: await response.text() }
  }
  async function dataOf<Data>(path: string, values: object, body?: string): Promise<Data> {
    // until the login is known, the app asks by itself: it may still have a valid session
    if (path !== LOGIN) await login
    const pairs = Object.entries(values).filter(([, value]) => value !== undefined)
    const search = pairs.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&')
    const address = new URL(search ? `${path}?${search}` : path, origin || location.href).href
    const question = address + (body ?? '')
    if (early.has(question)) throw new Error('asked already')
    const answer = send(address, body)
    early.set(question, answer)
    // an id that is too long for a JavaScript number stays text
    const { ok, text } = await answer
    const { data } = JSON.parse(text.replace(/([:,[])(\d{17,})(?=[,}\]])/g, '$1"$2"'))
    if (!ok) throw new Error('failed')
    if (!data) throw REFUSED
    return data
  }
  /** Fails when the answer has no data: the app then asks the questions that would have followed. */
  function ask<Data>(path: string, values: object = {}, body?: object) {
    const data = dataOf<Data>(path, values, body && JSON.stringify(body))
    data.catch(() => undefined)
    return data
  }

  async function logIn() {
    const logInAs = (uuid: string) => ask<Login>(LOGIN, { uuid })
    const phone = stored('w_openid')
    const former = String(stored('w_userid'))
    headers.accesstoken = stored('accessToken')
    const { accessToken, userInfo } = await logInAs(phone || guest.openId).catch(failure => {
      // when the service hasn't answered, the phone may well have a driver, and a guest's session would replace the
      // driver's
      if (phone && failure === REFUSED) return logInAs(guest.openId)
      throw failure
    })
    const { userId, keyValueMap } = userInfo
    driver = String(userId)
    const isFormer = driver === former
    if (accessToken || !isFormer) headers.accesstoken = accessToken ?? ''
    return { userId: driver === String(guest.userId) ? undefined : userId, ownPlate: keyValueMap?.f_auto_no, isFormer }
  }

  async function readPlate({ id, factoryDevice }: Station) {
    const factoryDeviceId = factoryDevice.id
    const [camera] = await Promise.all([
      ask<object>('/factory/factoryDeviceCamera/getCameraInfoByFactoryDeviceId', { factoryDeviceId }),
      ask('/factory/factory/checkFactoryNeedLPR', { factoryId: id }),
    ])
    const car = await ask<{ carPlateNumber?: string }>('/channel/recognition/captureAndRecognitionSyn', {}, camera)
    return car.carPlateNumber
  }

  async function askAtRobot(deviceNo: string, station: Station, goods: Promise<Goods>, last?: Promise<Order>) {
    const factoryId = station.id
    ask('/washorder/washCarA0/queryModeList', { deviceNo, deviceId: station.factoryDevice.boxUid })
    const plate = readPlate(station).catch(() => undefined)
    const { userId, ownPlate } = await login
    const order = await last?.catch(() => undefined)
    // the page first cancels an order that was left behind, because it holds a coupon
    if (!userId || order?.orderStatus === ORDER_LEFT_BEHIND) return
    ask('/ticket/app/getAllUsableTicket', { platformType: 1, factoryId })
    ask('/third/thirdCompanyFactory/thirdList', { factoryId, userId })
    const [wash] = (await goods).goodsSkuVOs ?? []
    const askRights = (autoBrand = '') => {
      const count = wash?.washSetDefaultTime
      ask('/factory/goods/listUserEquitiesToCV2', { deviceNo, skuId: wash?.id, count, autoBrand })
    }
    if (ownPlate) askRights(ownPlate)
    askRights(await plate)
  }

  async function askInBay(deviceNo: string, found: Promise<Station>, goods: Promise<Goods>) {
    const isSignedIn = !!(await login).userId
    const askLast = () => ask<Order>('/washorder/lastOrderByDeviceNo', { deviceNo })
    const last = isSignedIn ? askLast() : undefined
    const station = await found
    const { id: factoryId, factoryDeviceId, factoryDevice, factoryBusinessA0 } = station
    const isRobot = String(factoryBusinessA0?.factoryAttributeCode_16) === '1'
    const isTimed = !isRobot && String(factoryDevice.stationNum) === '9999'
    if (!isRobot || isSignedIn) ask('/factory/zeroFactoryInfo/getMaintenanceStatus', { factoryDeviceId })
    if (isRobot) return askAtRobot(deviceNo, station, goods, last)
    // guests aren't told about a robot's last wash
    if (!last) askLast()
    if (isTimed) ask('/washorder/outlets/device/getDeviceInfo', { deviceNo })
    if (isTimed || isSignedIn) ask('/vdl-third/thirdCompanyFactory/getThirdCompanyInfoByFactoryId', { factoryId })
  }

  async function askAtMachine(deviceNo: string) {
    const station = ask<Station>('/factory/factory/getByDeviceNo', { deviceNo })
    ask('/factory/thirdCompanyFactory/getTradeByDeviceNo', { deviceNo })
    const goods = ask<Goods>('/factory/goods/listToC', { deviceNo })
    if (screen.startsWith('inBay')) return askInBay(deviceNo, station, goods)
    if ((await login).userId) ask('/washorder/last')
    if (!screen.startsWith('gantry')) return
    // asks whether the driver has read which cars can't be washed
    if (!stored('Q_CWMini_SupportWashVehicle')) ask('/washorder/orderAgreeRecordV2/check', { type: 6 })
    const { boxUid } = (await station).factoryDevice
    ask('/device/deviceNew/state/get', { cloudType: 1, machineType: 'fbox', boxId: boxUid })
  }

  async function logInAtBays() {
    const code = await ask('/auth/getCodeByCurrentLoginUser')
    return (await ask<Login>('/omc/ext/client/user/login', {}, { code })).accessToken ?? ''
  }

  async function askAtBay(stationId: string | null) {
    // the stored token belongs to the phone's former driver
    const { userId, isFormer } = await login
    headers.Authorization = (isFormer && stored('authorizationKestro')) || (await logInAtBays())
    if (!screen.startsWith('rentedBay')) return
    ask('/ks/ext/client/station/getStationInfoClient', { stationId })
    ask('/ks/ext/client/device/getDeviceInfoClient', { stationId })
    if (userId) ask('/ks/ext/client/order/getUserAvailableOrderInfo', { stationId })
  }

  const login = logIn()
  const query = new URLSearchParams(location.hash.split('?')[1])
  const deviceNo = query.get('deviceNo') || query.get('factoryId')
  const questions = /^(rentedBay|refuelling)/.test(screen)
    ? askAtBay(query.get('stationId'))
    : screen && deviceNo && askAtMachine(deviceNo)
  // the app asks again and shows the failure
  Promise.allSettled([login, questions])
}
