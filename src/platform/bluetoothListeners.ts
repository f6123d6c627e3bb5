/*
 * Keeps a set of listeners for each event name, so that `tell` reaches those that `listen` has
 * added and that haven't been removed since.
 */
import type { BluetoothEvent, BluetoothEvents } from './bluetooth'

type Hear = (value: never) => void

export function createBluetoothListeners() {
  const listeners = new Map<BluetoothEvent, Set<Hear>>()
  return {
    listen<Name extends BluetoothEvent>(name: Name, hear: (value: BluetoothEvents[Name]) => void) {
      // A function added twice for one event is held once, and either returned function removes
      // it.
      const own = listeners.get(name) ?? new Set()
      listeners.set(name, own.add(hear as Hear))
      return () => void own.delete(hear as Hear)
    },
    tell<Name extends BluetoothEvent>(name: Name, value: BluetoothEvents[Name]) {
      for (const hear of listeners.get(name) ?? []) hear(value as never)
    },
  }
}
