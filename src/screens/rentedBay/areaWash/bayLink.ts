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
  isStillOurs: () => Promise<boolean>
}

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
  /** Whether the arm has been enabled since the link came up. */
  let isAwake = false
  let halts = 0

  /** The arm is never enabled over another driver's car. */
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
    searchByTap: connection.searchByTap,
    send,
    enable,
    async start(command: 'startWater' | 'startBubble', areas: number[]) {
      const before = halts
      // when the link came up, the service may not have been able to say whose order runs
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
    /** Sends the arm home first, but never over another driver's car. */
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
