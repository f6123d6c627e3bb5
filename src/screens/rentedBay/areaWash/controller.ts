import type { BluetoothCentral, Characteristic } from '@/platform/bluetooth'
import { stringToByte } from '@/utils/bytes'
import { inTime } from '@/utils/inTime'
import { type AreaCommand, lineOf } from './areaFrames'

const NOTICES = ['ffe0', 'ffe1'] as const

export type Write = (line: string) => Promise<void>

const takesCommands = ({ properties }: Characteristic) =>
  properties.notify && properties.write && properties.writeWithoutResponse

/** Connects to a controller and listens to it; completes with the way to write to it. */
export async function openController(central: BluetoothCentral, id: string): Promise<Write> {
  if (!(await central.isConnected(id))) await central.connect(id)
  const target = (await central.retrieveServices(id)).findLast(takesCommands)
  if (!target) throw new Error('takes no commands')
  await central.startNotification(id, ...NOTICES)
  return line => central.write(id, target.service, target.characteristic, stringToByte(line))
}

/** Sends one command after the other, also after one that couldn't be written. */
export function createCommandQueue(write: Write) {
  let last: Promise<unknown> = Promise.resolve()
  return (command: AreaCommand) => {
    const written = last.then(() => inTime(write(lineOf(command))))
    last = written.catch(() => undefined)
    return written
  }
}
