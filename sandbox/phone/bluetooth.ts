/*
 * Plays a Bluetooth radio over HTTP. The radio's state and the names in reach are polled from one
 * address, and each connection is an EventSource that brings the device's frames. A device enters
 * links once its stream reports 'connected', and isConnected, write and the scan loop all go by
 * that map. Bluetooth permissions are answered from the same polled state, other permissions by
 * the browser.
 */
import type { BluetoothCentral, Characteristic } from '../../src/platform/bluetooth'
import { createBluetoothListeners } from '../../src/platform/bluetoothListeners'
import { browserPermissions } from '../../src/platform/browserPermissions'
import type { NativeShell } from '../../src/platform/native'
import type { Permission, PermissionResult } from '../../src/platform/permissions'
import { byteToString } from '../../src/utils/bytes'

interface Air {
  state: 'on' | 'off' | 'none' | 'refused'
  names: string[]
}

const EVERY = 1000
const AIR = '/phone/bluetooth'

const lookAround = async (): Promise<Air> => (await fetch(AIR)).json()

/**
 * 'off' still counts as granted: a radio that is switched off is a matter of state, not of
 * permission.
 */
const permissions: Record<Air['state'], PermissionResult> = {
  on: 'granted',
  off: 'granted',
  none: 'unavailable',
  refused: 'blocked',
}
const isBluetooth = (permission: Permission) => permission.startsWith('BLUETOOTH')
const bluetoothPermission = async () => permissions[(await lookAround()).state]

const places: Characteristic[] = [
  {
    service: '180a',
    characteristic: '2a29',
    properties: { notify: false, write: false, writeWithoutResponse: false },
  },
  { service: 'ffe0', characteristic: 'ffe1', properties: { notify: true, write: true, writeWithoutResponse: true } },
]

function sandboxRadio(): BluetoothCentral {
  const { listen, tell } = createBluetoothListeners()
  const links = new Map<string, EventSource>()

  function drop(id: string) {
    links.get(id)?.close()
    // Tells 'disconnected' only if the id was linked, so a second drop, or an attempt that never
    // got through, stays silent.
    if (links.delete(id)) tell('disconnected', { id })
  }

  return {
    listen,
    async start() {
      const { state } = await lookAround()
      if (state === 'none') throw new Error('no Bluetooth')
      // 'refused' is told as 'off' here; only the permission check keeps the two apart.
      tell('stateChanged', state === 'on' ? 'on' : 'off')
    },
    // Resolves as soon as the first look is planned; the results come as events. With seconds = 3
    // the looks start after about 1, 2 and 3 seconds, and the last one tells 'scanStopped'.
    async scan({ seconds }) {
      const end = Date.now() + seconds * 1000
      const look = async () => {
        // A failed request counts as nobody in reach, so one lost poll does not end the scan.
        const { names } = await lookAround().catch(() => ({ names: [] }))
        for (const name of names) tell('discovered', { id: name, name })
        // A link to any device also ends the scan, even when there is time left.
        if (Date.now() < end && links.size === 0) setTimeout(look, EVERY)
        else tell('scanStopped', undefined)
      }
      setTimeout(look, EVERY)
    },
    isConnected: async id => links.has(id),
    connect: id =>
      new Promise((resolve, reject) => {
        const link = new EventSource(`${AIR}/${id}/frames`)
        link.addEventListener('connected', () => {
          links.set(id, link)
          resolve()
        })
        // Listeners get the frame as a plain array of its UTF-8 bytes: the text '1' arrives as
        // [49].
        link.onmessage = ({ data }) => tell('valueChanged', [...new TextEncoder().encode(data)])
        // Serves a failed attempt and a later loss alike: once the promise has resolved, reject
        // does nothing. Closing the link stops the EventSource from reconnecting by itself.
        link.onerror = () => {
          link.close()
          drop(id)
          reject(new Error('out of reach'))
        }
      }),
    retrieveServices: async () => places,
    startNotification: async () => {},
    async write(id, _service, _characteristic, value) {
      if (!links.has(id)) throw new Error('not connected')
      const answer = await fetch(`${AIR}/${id}/write`, { method: 'POST', body: byteToString(value) })
      if (!answer.ok) throw new Error('not written')
    },
    disconnect: async id => drop(id),
  }
}

export function sandboxBluetooth(): NativeShell {
  const { check, request } = browserPermissions
  return {
    bluetooth: sandboxRadio(),
    permissions: {
      check: permission => (isBluetooth(permission) ? bluetoothPermission() : check(permission)),
      request: permission => (isBluetooth(permission) ? bluetoothPermission() : request(permission)),
    },
  }
}
