import { Analytics } from '@/api/analytics'
import { kestroLogin } from '@/api/bayLogin'
import { getFactoryGoodsListAPI } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { connectRequest, fetchBayToken } from '@/api/request'
import { getWashorderLastAPI } from '@/api/washOrders'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { askAheadInBay } from '@/machine/arrival/inBayAhead'
import { askAhead } from '@/models/machineStation'
import { modelRegistry } from '@/models/modelRegistry'
import { logInQuietly, renewSession } from '@/models/quietLogin'
import { createApp } from '@/models/storeFactory'
import { addressInBar } from '@/platform/historyMirror'
import { getStorage } from '@/platform/storage'
import { readQuery } from '@/utils/query'
import { separateSecondPhone } from '../sandbox/phone/secondPhone'

declare const __SANDBOX__: boolean

// Runs while the screens are still on their way: by the time that one stands, driver and machine are known.

if (__SANDBOX__) separateSecondPhone()

connectRequest({ relogin: renewSession, bayLogin: kestroLogin, logFailure: Analytics.onFailure })
createApp({ models: modelRegistry, onError: console.error })
const [path, query] = addressInBar().split('?')
const opens = (...known: (() => string)[]) => known.some(page => page() === path)

/** Nobody waits for any of it here: the page meets what fails. */
async function begin() {
  const login = logInQuietly().catch(() => undefined)
  if (opens(pages.rentedBay.gate, pages.refuelling.parking)) return login.then(fetchBayToken)
  const { deviceNo, factoryId } = readQuery(query)
  const machine = deviceNo || factoryId
  const isInBay = opens(pages.inBay.order, pages.inBay.parking)
  if (!machine || !(isInBay || opens(pages.tunnel.code, pages.tunnel.wash, pages.gantry.start))) return
  // without a session the service refuses every question
  const session = getStorage('accessToken') ? undefined : login
  const station = askAhead(machine, session)
  await session
  const user = getStorage<Id>('w_userid')
  const userId = String(user) === String(settings.guestUserId) ? undefined : user
  if (isInBay) return askAheadInBay(machine, station, userId)
  getFactoryGoodsListAPI.ahead({ deviceNo: machine })
  if (userId) getWashorderLastAPI.ahead()
}

// the app doesn't start inside itself
if (!window.frameElement) begin().catch(() => undefined)
