/*
 * Keeps a counter that rises with each tryPicturesAgain and whenever the network returns, for
 * subscribers to react to.
 */
import { createStore } from 'zustand/vanilla'

export const pictureTries = createStore(() => ({ count: 0 }))

export const tryPicturesAgain = () => pictureTries.setState(({ count }) => ({ count: count + 1 }))

globalThis.addEventListener?.('online', tryPicturesAgain)
