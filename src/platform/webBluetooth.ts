/*
 * Implements the app's Bluetooth interface on top of the browser's Web Bluetooth objects. A scan
 * puts a device into one map, `connect` opens its GATT server, and `retrieveServices` puts its
 * characteristics into a second map. Writing and notifications read that second map, so they work
 * only after the services have been retrieved. Results of scans, incoming values and lost
 * connections reach the caller through listeners, not return values.
 */
import type { BluetoothCentral, Characteristic } from './bluetooth'
import { createBluetoothListeners } from './bluetoothListeners'

interface WebCharacteristic extends EventTarget {
  uuid: string
  properties: Characteristic['properties']
  value?: DataView
  startNotifications: () => Promise<unknown>
  writeValueWithResponse: (value: BufferSource) => Promise<void>
}
interface WebService {
  uuid: string
  getCharacteristics: () => Promise<WebCharacteristic[]>
}
interface WebServer {
  connected: boolean
  connect: () => Promise<WebServer>
  disconnect: () => void
  getPrimaryServices: () => Promise<WebService[]>
}
interface WebDevice extends EventTarget {
  id: string
  name?: string
  gatt: WebServer
}
interface WebRadio extends EventTarget {
  getAvailability: () => Promise<boolean>
  /**
   * Optional, as not every browser offers it; a scan then knows only the devices found since this
   * adapter was created.
   */
  getDevices?: () => Promise<WebDevice[]>
  requestDevice: (options: { filters: { name: string }[]; optionalServices: number[] }) => Promise<WebDevice>
}

/** A page can use only those services that it named when the driver chose the device. */
const SERVICES = [0xffe0]

/** Browsers write ids in full: 0000ffe0-0000-1000-8000-00805f9b34fb. */
const shortId = (uuid: string) => uuid.slice(4, 8).toLowerCase()

export function createWebBluetooth(): BluetoothCentral {
  const radio = (navigator as { bluetooth?: WebRadio }).bluetooth
  const { listen, tell } = createBluetoothListeners()
  const devices = new Map<string, WebDevice>()
  const characteristics = new Map<string, WebCharacteristic>()
  // Throws for an id that no scan has found yet; the async methods that use it turn this into a
  // rejected promise.
  const find = (id: string) => {
    const device = devices.get(id)
    if (!device) throw new Error('unknown device')
    return device
  }
  const placeOf = (id: string, service: string, characteristic: string) => {
    const place = characteristics.get(`${id} ${service} ${characteristic}`)
    if (!place) throw new Error('unknown characteristic')
    return place
  }

  function know(device: WebDevice) {
    // Each scan that finds the device comes through here again. The check keeps a repeated find
    // from adding a second listener, which would report one disconnection twice.
    if (!devices.has(device.id))
      device.addEventListener('gattserverdisconnected', () => tell('disconnected', { id: device.id }))
    devices.set(device.id, device)
    tell('discovered', { id: device.id, name: device.name })
  }
  const tellState = async () => tell('stateChanged', (await radio?.getAvailability()) ? 'on' : 'off')
  radio?.addEventListener('availabilitychanged', tellState)

  return {
    listen,
    async start() {
      if (!radio) throw new Error('no Bluetooth')
      await tellState()
    },
    async scan({ name, byTap }) {
      // Devices met earlier come first, then those that the browser lets the page use already. A
      // match by exact name saves the driver the chooser, which browsers open only on a user's
      // action.
      const known = [...devices.values(), ...((await radio?.getDevices?.()) ?? [])].find(one => one.name === name)
      try {
        if (known) know(known)
        else if (byTap && radio) know(await radio.requestDevice({ filters: [{ name }], optionalServices: SERVICES }))
      } catch {
        // the driver has closed the list of devices
      }
      // Told after a find, after a closed chooser and when nothing matched, so a caller can wait
      // for this one event to end its search.
      tell('scanStopped', undefined)
    },
    isConnected: async id => !!devices.get(id)?.gatt.connected,
    async connect(id) {
      await find(id).gatt.connect()
    },
    async retrieveServices(id) {
      const found: Characteristic[] = []
      for (const service of await find(id).gatt.getPrimaryServices())
        for (const place of await service.getCharacteristics()) {
          // Characters 4 to 7 of a full id make the short one: 0000ffe1-0000-… becomes ffe1. Later
          // calls must pass these short, lower-case forms, because they are part of the map's key.
          const ids = { service: shortId(service.uuid), characteristic: shortId(place.uuid) }
          characteristics.set(`${id} ${ids.service} ${ids.characteristic}`, place)
          found.push({ ...ids, properties: place.properties })
        }
      return found
    },
    async startNotification(id, service, characteristic) {
      const place = placeOf(id, service, characteristic)
      // The listener is added before notifications start, so that a first value arriving at once
      // isn't missed.
      place.addEventListener('characteristicvaluechanged', () => {
        // A view may cover only part of its buffer, so offset and length are passed on; a missing
        // value is told as an empty list.
        const { buffer, byteOffset, byteLength } = place.value ?? new DataView(new ArrayBuffer(0))
        tell('valueChanged', [...new Uint8Array(buffer, byteOffset, byteLength)])
      })
      await place.startNotifications()
    },
    write: async (id, service, characteristic, value) =>
      placeOf(id, service, characteristic).writeValueWithResponse(new Uint8Array(value)),
    disconnect: async id => find(id).gatt.disconnect(),
  }
}
