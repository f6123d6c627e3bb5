/*
 * Keeps a counter that rises with each retryFailed and whenever the network returns.
 */
import { createStore } from 'zustand/vanilla'

export const retries = createStore(() => ({ count: 0 }))

export const retryFailed = () => retries.setState(({ count }) => ({ count: count + 1 }))

globalThis.addEventListener?.('online', retryFailed)
