import { getStorage, removeStorage, setStorage } from './storage'

const KEY = 'Q_CWApp_RequestLocationTime'
const HOUR = 3_600_000

/** All screens share this, so that the driver isn't asked again on each of them. */
export const positionFailure = {
  isWithin: (hours: number) => Date.now() - Number(getStorage(KEY) ?? 0) < hours * HOUR,
  remember: () => setStorage(KEY, Date.now()),
  forget: () => removeStorage(KEY),
}
