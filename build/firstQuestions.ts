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
 * Stands as text in the page, so it can use nothing from outside. Logs the driver in and asks what a machine's first page
 * needs, each question as soon as it can be asked. The app takes an answer over when it asks the same in the same words.
 */
export function askFirst(origin: string, guest: Guest, screen = '') {
  // no driver of its own: a frame, or a window that plays another phone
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
    // until then the app finds nothing to wait for: it may hold a session, and asks itself
    if (path !== LOGIN) await login
    const pairs = Object.entries(values).filter(([, value]) => value !== undefined)
    const search = pairs.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&')
    const address = new URL(search ? `${path}?${search}` : path, origin || location.href).href
    const question = address + (body ?? '')
    if (early.has(question)) throw new Error('asked already')
    const answer = send(address, body)
    early.set(question, answer)
    // an id longer than a double can hold stays text
    const { ok, text } = await answer
    const { data } = JSON.parse(text.replace(/([:,[])(\d{17,})(?=[,}\]])/g, '$1"$2"'))
    if (!ok) throw new Error('failed')
    if (!data) throw REFUSED
    return data
  }
  /** Completes with the answer's data. Without any it fails: what would follow from it is left to the app. */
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
      // without an answer the phone may have a driver, whose session a guest's would replace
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
    // the page gives an order up first that was left behind: it holds a coupon
    if (!userId || order?.orderStatus === ORDER_LEFT_BEHIND) return
    ask('/ticket/app/getAllUsableTicket', { platformType: 1, factoryId })
    ask('/third/thirdCompanyFactory/thirdList', { factoryId, userId })
    const [wash] = (await goods).goodsSkuVOs ?? []
    const askRights = (autoBrand = '') => {
      const count = wash?.washSetDefaultTime
      ask('/factory/goods/listUserEquitiesToCV2', { deviceNo, skuId: wash?.id, count, autoBrand })
    }
    // most drivers come with their own car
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
    // a robot tells guests nothing of its last wash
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
    // whether the driver has read which cars can't be washed
    if (!stored('Q_CWMini_SupportWashVehicle')) ask('/washorder/orderAgreeRecordV2/check', { type: 6 })
    const { boxUid } = (await station).factoryDevice
    ask('/device/deviceNew/state/get', { cloudType: 1, machineType: 'fbox', boxId: boxUid })
  }

  async function logInAtBays() {
    const code = await ask('/auth/getCodeByCurrentLoginUser')
    return (await ask<Login>('/omc/ext/client/user/login', {}, { code })).accessToken ?? ''
  }

  async function askAtBay(stationId: string | null) {
    // the token that the phone keeps is its former driver's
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
  // the app meets what fails
  Promise.allSettled([login, questions])
}
