import type { BluetoothCentral } from '@/platform/bluetooth'
import { byteToString } from '@/utils/bytes'
import { inTime } from '@/utils/inTime'
import { type AreaFrame, readFrame } from './areaFrames'
import { createCommandQueue, openController, type Write } from './controller'

/** Whether the controller is in reach of the app; `none` is a phone without Bluetooth. */
export type LinkStage = 'idle' | 'none' | 'off' | 'searching' | 'connected'

const SCAN_SECONDS = 10
const TIME_TO_CONNECT = 10_000
const HEARTBEAT = 3000
const BEFORE_RETURN = 3000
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
  let stage: LinkStage = 'idle'
  let sought = ''
  let peripheral: string | undefined
  let write: Write = async () => {
    throw new Error('no link')
  }
  let isConnecting = false
  let isClosed = false
  let isEnabled = false
  /** How often the arm was halted. */
  let halts = 0

  function turn(next: LinkStage) {
    stage = next
    if (!isClosed) onStage(next)
  }

  const send = createCommandQueue(line => write(line))
  /** Never over another driver's car. */
  async function enable() {
    if (!(await isStillOurs().catch(() => false)) || isClosed) return
    isEnabled = true
    for (let times = 0; times < 3; times++) send('enable').catch(() => undefined)
  }

  async function connect(id: string) {
    if (isConnecting || stage === 'connected' || isClosed) return
    isConnecting = true
    turn('searching')
    const opening = openController(central, id)
    try {
      write = await inTime(opening, TIME_TO_CONNECT)
      if (isClosed) return central.disconnect(id)
      peripheral = id
      turn('connected')
      enable()
    } catch {
      turn('idle')
      // it may come up all the same, and nobody would close it
      opening
        .then(async () => {
          if (stage !== 'connected') await central.disconnect(id)
        })
        .catch(() => undefined)
    } finally {
      isConnecting = false
    }
  }

  async function scan(byTap: boolean) {
    if (!sought || stage === 'searching' || stage === 'connected') return
    turn('searching')
    await central.scan({ name: sought, seconds: SCAN_SECONDS, byTap }).catch(() => turn('idle'))
  }

  const stopListening = [
    central.listen('stateChanged', state => {
      if (state === 'off') turn('off')
      else if (stage !== 'connected' && stage !== 'searching') {
        turn('idle')
        scan(false)
      }
    }),
    central.listen('discovered', ({ id, name }) => {
      if (name === sought) connect(id)
    }),
    central.listen('scanStopped', () => {
      if (stage === 'searching' && !isConnecting) turn('idle')
    }),
    central.listen('disconnected', ({ id }) => {
      if (id !== peripheral || isClosed) return
      turn('idle')
      setTimeout(connect, BEFORE_RETURN, id)
    }),
    central.listen('valueChanged', value => {
      const frame = readFrame(byteToString(value))
      if (frame && !isClosed) onFrame(frame)
    }),
  ]
  const heartbeat = setInterval(() => {
    if (stage === 'connected') send('heartbeat').catch(() => undefined)
  }, HEARTBEAT)

  return {
    /** Looks for the controller as far as that needs no tap. */
    async search(name: string) {
      sought = name
      if (stage !== 'connected' && stage !== 'searching') await central.start().catch(() => turn('none'))
    },
    /** The driver has asked for the link. */
    searchByTap: () => scan(true),
    refuse: () => turn('none'),
    send,
    enable,
    /** Washes the areas, unless the arm is halted before it begins. */
    async start(command: 'startWater' | 'startBubble', areas: number[]) {
      const before = halts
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
      isClosed = true
      clearInterval(heartbeat)
      for (const stop of stopListening) stop()
      const id = peripheral
      if (!id || stage !== 'connected') return
      if (isEnabled && (await isStillOurs().catch(() => false)))
        for (const command of ['reset', 'disable'] as const) send(command).catch(() => undefined)
      setTimeout(() => central.disconnect(id).catch(() => undefined), BEFORE_DISCONNECT)
    },
  }
}

export type BayLink = ReturnType<typeof createBayLink>
