import { Analytics } from '@/api/analytics'
import { connectRequest } from '@/api/request'
import { pages } from '@/constants/pages'
import { lookAhead } from '@/machine/plateReading'
import { askAhead } from '@/models/machineStation'
import { modelRegistry } from '@/models/modelRegistry'
import { logInQuietly, renewSession } from '@/models/quietLogin'
import { createApp } from '@/models/storeFactory'
import { addressInBar } from '@/platform/historyMirror'
import { A0Variant, inBayVariant } from '@/running/inBay'
import { readQuery } from '@/utils/query'

// Runs while the screens are still on their way: by the time that one stands, driver and machine are known.

connectRequest({ relogin: renewSession, logFailure: Analytics.onFailure })
createApp({ models: modelRegistry, onError: console.error })
// what the first screen asks for needs a session
logInQuietly().catch(() => undefined)

/** Pages that codes on machines open, and that begin with the machine's station. */
const machinePages = [pages.inBay.order, pages.inBay.parking, pages.tunnel.code, pages.tunnel.wash, pages.gantry.start]

const [path, query] = addressInBar().split('?')
const { deviceNo, factoryId } = readQuery(query)
const machine = deviceNo || factoryId
async function lookUp(machine: string) {
  const { factoryBasicInfo: station } = await askAhead(machine)
  // only a robot's page begins with the car
  if (station && path === pages.inBay.order() && inBayVariant(station) === A0Variant.robot) await lookAhead(station)
}

if (machine && machinePages.some(page => page() === path)) lookUp(machine).catch(() => undefined)
