import { native } from './native'
import { createWebBluetooth } from './webBluetooth'

/** Ids are in their short form, such as "ffe1". */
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
  name: string
  seconds: number
  /** A browser opens its list of devices only at a tap. */
  byTap: boolean
}

export interface BluetoothCentral {
  /**
   * An iPhone asks the driver now. Fails if they refuse, and on a phone without Bluetooth. Otherwise `stateChanged` then
   * tells whether it is on.
   */
  start: () => Promise<void>
  /** Ends with `scanStopped`. Also discovers a device that is still connected: the page may have been loaded anew. */
  scan: (scan: Scan) => Promise<void>
  isConnected: (id: string) => Promise<boolean>
  connect: (id: string) => Promise<void>
  retrieveServices: (id: string) => Promise<Characteristic[]>
  startNotification: (id: string, service: string, characteristic: string) => Promise<void>
  /**
   * Delivers the whole value, however long, and resolves only when the device has confirmed it: then the app takes an arm
   * for paused.
   */
  write: (id: string, service: string, characteristic: string, value: number[]) => Promise<void>
  disconnect: (id: string) => Promise<void>
  /** Asks the driver to switch Bluetooth on, which an iPhone can't. */
  enable?: () => Promise<void>
  listen: <Name extends BluetoothEvent>(name: Name, hear: (value: BluetoothEvents[Name]) => void) => () => void
}

export function getBluetooth() {
  native.bluetooth ??= createWebBluetooth()
  return native.bluetooth
}
