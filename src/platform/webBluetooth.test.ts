/*
 * Tests the browser's Bluetooth adapter against a fake `navigator.bluetooth` with one device, one
 * service and one characteristic. The helper builds the fake, creates the adapter on it and
 * collects what its listeners hear in a single list, so the tests can check the order of events as
 * well as their content.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { createWebBluetooth } from './webBluetooth'

afterEach(() => vi.unstubAllGlobals())

function browser() {
  const full = (id: string) => `0000${id}-0000-1000-8000-00805f9b34fb`
  const written: string[] = []
  const properties = { notify: true, write: true, writeWithoutResponse: true }
  // The view in `value` starts at byte 1 of its buffer, so the 7 lies outside it. Code that
  // ignored the offset would report more than 35 and 36.
  const place = Object.assign(new EventTarget(), {
    uuid: full('ffe1'),
    properties,
    value: new DataView(new Uint8Array([7, 35, 36]).buffer, 1),
    startNotifications: async () => {},
    writeValueWithResponse: async (value: Uint8Array) => void written.push(new TextDecoder().decode(value)),
  })
  const services = [{ uuid: full('ffe0'), getCharacteristics: async () => [place] }]
  const gatt = { connected: false, connect: async () => Object.assign(gatt, { connected: true }) }
  Object.assign(gatt, { getPrimaryServices: async () => services, disconnect: () => {} })
  const device = Object.assign(new EventTarget(), { id: 'x1', name: 'KS1', gatt })
  // Rejects by default, as when the chooser is closed without a choice; a test lets it succeed
  // once with `mockResolvedValueOnce`.
  const requestDevice = vi.fn(async (): Promise<typeof device> => {
    throw new DOMException('closed', 'NotFoundError')
  })
  const bluetooth = Object.assign(new EventTarget(), { getAvailability: async () => true, requestDevice })
  // Must come before `createWebBluetooth`, which reads `navigator.bluetooth` once, when it is
  // called.
  vi.stubGlobal('navigator', { bluetooth })
  const central = createWebBluetooth()
  const heard: unknown[] = []
  central.listen('discovered', ({ id }) => heard.push(id))
  central.listen('scanStopped', () => heard.push('stopped'))
  central.listen('valueChanged', value => heard.push(value))
  const scan = (byTap: boolean) => central.scan({ name: 'KS1', seconds: 10, byTap })
  return { central, device, place, requestDevice, written, heard, scan }
}

it('opens the chooser for a tap only, and knows a chosen device from then on', async () => {
  const { device, requestDevice, heard, scan } = browser()
  await scan(false)
  expect(requestDevice).not.toHaveBeenCalled()
  await scan(true)
  expect(heard).toEqual(['stopped', 'stopped'])
  requestDevice.mockResolvedValueOnce(device)
  await scan(true)
  await scan(false)
  // The third scan gets x1 from the chooser; the fourth finds it among the known devices without a
  // tap, so the chooser has opened only twice.
  expect(heard.slice(2)).toEqual(['x1', 'stopped', 'x1', 'stopped'])
  expect(requestDevice).toHaveBeenCalledTimes(2)
})

it('writes to and hears the places that a device has, by their short ids', async () => {
  const { central, device, place, requestDevice, written, heard, scan } = browser()
  requestDevice.mockResolvedValueOnce(device)
  await scan(true)
  await central.connect('x1')
  // This call also fills the map in which `startNotification` and `write` look up their
  // characteristic.
  expect(await central.retrieveServices('x1')).toMatchObject([{ service: 'ffe0', characteristic: 'ffe1' }])
  await central.startNotification('x1', 'ffe0', 'ffe1')
  await central.write('x1', 'ffe0', 'ffe1', [104, 105])
  place.dispatchEvent(new Event('characteristicvaluechanged'))
  expect(written).toEqual(['hi'])
  expect(heard.at(-1)).toEqual([35, 36])
})

it('says so where there is no Bluetooth', async () => {
  vi.stubGlobal('navigator', {})
  await expect(createWebBluetooth().start()).rejects.toThrow()
})
