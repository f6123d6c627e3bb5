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
  start: () => Promise<void>
  scan: (scan: Scan) => Promise<void>
  isConnected: (id: string) => Promise<boolean>
  connect: (id: string) => Promise<void>
  retrieveServices: (id: string) => Promise<Characteristic[]>
  startNotification: (id: string, service: string, characteristic: string) => Promise<void>
  write: (id: string, service: string, characteristic: string, value: number[]) => Promise<void>
  disconnect: (id: string) => Promise<void>
  enable?: () => Promise<void>
  listen: <Name extends BluetoothEvent>(name: Name, hear: (value: BluetoothEvents[Name]) => void) => () => void
}

let central: BluetoothCentral | undefined

export const provideBluetooth = (own: BluetoothCentral) => {
  central = own
}

export function getBluetooth() {
  central ??= createWebBluetooth()
  return central
}
