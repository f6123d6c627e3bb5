import { createWebBluetooth } from './webBluetooth'

/** A place on a peripheral that can be read, written or listened to; ids in their short form, such as "ffe1". */
export interface Characteristic {
  service: string
  characteristic: string
  properties: { notify: boolean; write: boolean; writeWithoutResponse: boolean }
}

export interface BluetoothEvents {
  stateChanged: 'on' | 'off'
  discovered: { id: string; name?: string }
  scanStopped: undefined
  disconnected: { id: string }
  valueChanged: number[]
}

export type BluetoothEvent = keyof BluetoothEvents

export interface Scan {
  /** Of the peripheral that is looked for. */
  name: string
  seconds: number
  /** The driver has asked for it: then a browser may open its chooser. */
  byTap: boolean
}

/** The phone's Bluetooth LE radio. */
export interface BluetoothCentral {
  /** Reports the adapter's state once it has started. */
  start: () => Promise<void>
  scan: (scan: Scan) => Promise<void>
  isConnected: (id: string) => Promise<boolean>
  connect: (id: string) => Promise<void>
  retrieveServices: (id: string) => Promise<Characteristic[]>
  startNotification: (id: string, service: string, characteristic: string) => Promise<void>
  /** Completes once the peripheral has confirmed it. */
  write: (id: string, service: string, characteristic: string, value: number[]) => Promise<void>
  disconnect: (id: string) => Promise<void>
  /** Asks the driver to switch Bluetooth on, where the system allows that. */
  enable?: () => Promise<void>
  /** Returns what ends the listening. */
  listen: <Name extends BluetoothEvent>(name: Name, hear: (value: BluetoothEvents[Name]) => void) => () => void
}

let central: BluetoothCentral | undefined

/** The sandbox brings a radio of its own, whose air reaches its machines; without one the browser's is used. */
export const provideBluetooth = (own: BluetoothCentral) => {
  central = own
}

export function getBluetooth() {
  central ??= createWebBluetooth()
  return central
}
