/*
 * Finds a device by its name, connects to it and returns to it after a loss. search() only stores
 * the name and starts the central; the events do the rest, from 'stateChanged' to a scan, from
 * 'discovered' to connect(), and from 'disconnected' to connect() again after 3 s. The shared
 * stage keeps a scan from starting while one runs or a link is up.
 */
import type { BluetoothCentral } from '@/platform/bluetooth'
import { byteToString } from '@/utils/bytes'
import { inTime } from '@/utils/inTime'
import { openController, type Write } from './controller'

/** `none` means that the phone has no Bluetooth. */
export type LinkStage = 'idle' | 'none' | 'off' | 'searching' | 'connected'

const SCAN_SECONDS = 10
const TIME_TO_CONNECT = 10_000
const BEFORE_RETURN = 3000

interface ConnectionOptions {
  central: BluetoothCentral
  onStage: (stage: LinkStage) => void
  onConnected: () => void
  onText: (text: string) => void
}

export function createConnection({ central, onStage, onConnected, onText }: ConnectionOptions) {
  let stage: LinkStage = 'idle'
  let sought = ''
  let peripheral: string | undefined
  let write: Write = async () => {
    throw new Error('no link')
  }
  let isConnecting = false
  let isClosed = false

  function turn(next: LinkStage) {
    stage = next
    if (!isClosed) onStage(next)
  }

  async function connect(id: string) {
    // A device can be discovered more than once, and a delayed return can come due after close().
    if (isConnecting || stage === 'connected' || isClosed) return
    isConnecting = true
    turn('searching')
    const opening = openController(central, id)
    try {
      write = await inTime(opening, TIME_TO_CONNECT)
      // Closed while opening: peripheral() has given no id so far, so nobody else could disconnect
      // this one.
      if (isClosed) return central.disconnect(id)
      peripheral = id
      turn('connected')
      onConnected()
    } catch {
      turn('idle')
      // the connection may still come up later, and nobody would close it
      opening
        .then(async () => {
          // A later attempt may have connected by now, and its link must stay.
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
      // While connecting, the end of the scan is no failure, and the stage stays 'searching'.
      if (stage === 'searching' && !isConnecting) turn('idle')
    }),
    central.listen('disconnected', ({ id }) => {
      if (id !== peripheral || isClosed) return
      turn('idle')
      setTimeout(connect, BEFORE_RETURN, id)
    }),
    central.listen('valueChanged', value => {
      if (!isClosed) onText(byteToString(value))
    }),
  ]

  return {
    // The last id is kept after a loss, so the stage decides whether it counts.
    peripheral: () => (stage === 'connected' ? peripheral : undefined),
    isClosed: () => isClosed,
    // Looks up `write` at each call, because every new connection replaces it. Handing out the
    // variable itself would fix the first one, which always throws.
    write: (line: string) => write(line),
    /** Searches as far as the phone allows it without a tap. */
    async search(name: string) {
      sought = name
      if (stage !== 'connected' && stage !== 'searching') await central.start().catch(() => turn('none'))
    },
    searchByTap: () => scan(true),
    /** What is connected still takes commands. */
    close() {
      isClosed = true
      for (const stop of stopListening) stop()
    },
  }
}
