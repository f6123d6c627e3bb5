import { Analytics } from '@/api/analytics'
import { kestroLogin } from '@/api/bayLogin'
import { connectRequest, fetchBayToken } from '@/api/request'
import { pages } from '@/constants/pages'
import { lookAhead } from '@/machine/car/plateReading'
import { askAhead } from '@/models/machineStation'
import { modelRegistry } from '@/models/modelRegistry'
import { logInQuietly, renewSession } from '@/models/quietLogin'
import { createApp } from '@/models/storeFactory'
import { addressInBar } from '@/platform/historyMirror'
import { A0Variant, inBayVariant } from '@/running/inBay'
import { readQuery } from '@/utils/query'
import { separateSecondPhone } from '../sandbox/phone/secondPhone'

declare const __SANDBOX__: boolean

// Runs while the screens are still on their way: by the time that one stands, driver and machine are known.

if (__SANDBOX__) separateSecondPhone()

connectRequest({ relogin: renewSession, bayLogin: kestroLogin, logFailure: Analytics.onFailure })
createApp({ models: modelRegistry, onError: console.error })
const [path, query] = addressInBar().split('?')
const opens = (...known: (() => string)[]) => known.some(page => page() === path)

/** What the page of a machine will ask first, when a code has led to it. */
async function lookUp(deviceNo: string) {
  const { factoryBasicInfo: station } = await askAhead(deviceNo)
  // only a robot's page begins with the car
  if (station && opens(pages.inBay.order) && inBayVariant(station) === A0Variant.robot) await lookAhead(station)
}

/** Nobody waits for any of it here: the page meets what fails. */
function begin() {
  // what the first screen asks for needs a session
  const login = logInQuietly()
  login.catch(() => undefined)
  const { deviceNo, factoryId } = readQuery(query)
  const machine = deviceNo || factoryId
  if (
    machine &&
    opens(pages.inBay.order, pages.inBay.parking, pages.tunnel.code, pages.tunnel.wash, pages.gantry.start)
  )
    lookUp(machine).catch(() => undefined)
  if (opens(pages.rentedBay.gate, pages.refuelling.parking)) login.then(fetchBayToken).catch(() => undefined)
}

// the app doesn't start inside itself
if (!window.frameElement) begin()
