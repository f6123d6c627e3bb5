/*
 * Opens a controller for writing and puts the commands for it in order. openController makes a
 * function that writes one line, and the queue calls such a function for one command after
 * another, settling each caller's promise with the outcome of its own command.
 */
import type { BluetoothCentral, Characteristic } from '@/platform/bluetooth'
import { stringToByte } from '@/utils/bytes'
import { inTime } from '@/utils/inTime'
import { type AreaCommand, lineOf } from './areaFrames'

const NOTICES = ['ffe0', 'ffe1'] as const
const TIME_TO_WRITE = 5000

export type Write = (line: string) => Promise<void>

const takesCommands = ({ properties }: Characteristic) =>
  properties.notify && properties.write && properties.writeWithoutResponse

export async function openController(central: BluetoothCentral, id: string): Promise<Write> {
  if (!(await central.isConnected(id))) await central.connect(id)
  const target = (await central.retrieveServices(id)).findLast(takesCommands)
  if (!target) throw new Error('takes no commands')
  await central.startNotification(id, ...NOTICES)
  return async line => central.write(id, target.service, target.characteristic, stringToByte(line))
}

interface Waiting {
  command: AreaCommand
  done: () => void
  drop: (reason: unknown) => void
}

const halts = (command: AreaCommand) => command === 'pause' || command === 'reset'
/**
 * True for 'startWater' and 'update 27', but not for 'enable' or 'heartbeat'.
 */
const prepares = (command: AreaCommand) => /^(start|update)/.test(command)

/** Sends one command at a time. Those that stop the arm go first, and remove those that would move it again. */
export function createCommandQueue(write: Write) {
  let waiting: Waiting[] = []
  let isWriting = false

  async function work() {
    // The loop that already runs takes this command too, because it looks at `waiting` afresh each
    // time. A failed write only rejects its own promise, and the loop goes on.
    if (isWriting) return
    isWriting = true
    for (let next = waiting.shift(); next; next = waiting.shift())
      await inTime(write(lineOf(next.command)), TIME_TO_WRITE).then(next.done, next.drop)
    isWriting = false
  }

  return (command: AreaCommand) =>
    new Promise<void>((done, drop) => {
      const own = { command, done, drop }
      if (halts(command)) {
        // Rejected rather than just removed, or a start() that awaits its update would hang. The
        // command being written has left the list and isn't touched.
        for (const one of waiting) if (prepares(one.command)) one.drop(new Error('halted'))
        // With enable and 'update 2' waiting, a pause leaves pause, enable.
        waiting = [own, ...waiting.filter(one => !prepares(one.command))]
      }
      // any other command keeps the link alive, too
      else if (command === 'heartbeat' && isWriting) done()
      else waiting.push(own)
      work()
    })
}
