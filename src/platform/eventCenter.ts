/**
 * Calls the listeners registered under a name, in the order in which they were added, from one
 * registry that all callers share.
 */
type Listener = (...values: unknown[]) => void

const listeners = new Map<string, Set<Listener>>()

const center = {
  on(name: string, listener: Listener) {
    listeners.set(name, (listeners.get(name) ?? new Set()).add(listener))
  },
  off(name: string, listener: Listener) {
    listeners.get(name)?.delete(listener)
  },
  trigger(name: string, ...values: unknown[]) {
    // The loop runs over a copy, so listeners added or removed meanwhile don't change this round.
    for (const listener of [...(listeners.get(name) ?? [])]) listener(...values)
  },
}

export const appEventCenter = () => center
