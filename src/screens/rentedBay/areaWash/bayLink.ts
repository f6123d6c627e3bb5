import type { BluetoothCentral } from '@/platform/bluetooth'
import { type AreaFrame, readFrame } from './areaFrames'
import { createConnection, type LinkStage } from './connection'
import { createCommandQueue } from './controller'

const HEARTBEAT = 3000
const BEFORE_DISCONNECT = 1000

interface LinkOptions {
  central: BluetoothCentral
  onStage: (stage: LinkStage) => void
  onFrame: (frame: AreaFrame) => void
  /** Whether no other driver has begun meanwhile. */
  isStillOurs: () => Promise<boolean>
}

/** The link to the controller that washes single areas. It lives as long as the driver's order and the page. */
export function createBayLink({ central, onStage, onFrame, isStillOurs }: LinkOptions) {
  const connection = createConnection({
    central,
    onStage,
    onConnected() {
      isAwake = false
      enable()
    },
    onText(text) {
      const frame = readFrame(text)
      if (frame) onFrame(frame)
    },
  })
  const send = createCommandQueue(connection.write)
  const mayMove = () => isStillOurs().catch(() => false)
  let isEnabled = false
  /** Since the link has come up. */
  let isAwake = false
  /** How often the arm was halted. */
  let halts = 0

  /** Never over another driver's car. */
  async function enable() {
    if (!(await mayMove()) || connection.isClosed()) return
    isEnabled = isAwake = true
    for (let times = 0; times < 3; times++) send('enable').catch(() => undefined)
  }

  const heartbeat = setInterval(() => {
    if (connection.peripheral()) send('heartbeat').catch(() => undefined)
  }, HEARTBEAT)

  return {
    search: connection.search,
    /** The driver has asked for the link. */
    searchByTap: connection.searchByTap,
    refuse: connection.refuse,
    send,
    enable,
    /** Washes the areas, unless the arm is halted before it begins. */
    async start(command: 'startWater' | 'startBubble', areas: number[]) {
      const before = halts
      // nobody may have been able to say whose the arm was when the link came up
      if (!isAwake) await enable()
      if (!isAwake) throw new Error('not awake')
      await send(`update ${areas.join('')}`)
      if (halts !== before) throw new Error('halted')
      await send(command)
    },
    halt(command: 'pause' | 'reset') {
      halts++
      return send(command)
    },
    /** Lets go of the controller. The arm goes home first, but never over another driver's car. */
    async end() {
      clearInterval(heartbeat)
      connection.close()
      const id = connection.peripheral()
      if (!id) return
      if (isEnabled && (await mayMove()))
        for (const command of ['reset', 'disable'] as const) send(command).catch(() => undefined)
      setTimeout(() => central.disconnect(id).catch(() => undefined), BEFORE_DISCONNECT)
    },
  }
}

export type BayLink = ReturnType<typeof createBayLink>
