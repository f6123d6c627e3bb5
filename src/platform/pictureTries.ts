import { createStore } from 'zustand/vanilla'

/** Grows whenever pictures that couldn't be loaded are worth another try. */
export const pictureTries = createStore(() => ({ count: 0 }))

/** Also after each refresh that the driver asked for. */
export const tryPicturesAgain = () => pictureTries.setState(({ count }) => ({ count: count + 1 }))

globalThis.addEventListener?.('online', tryPicturesAgain)
