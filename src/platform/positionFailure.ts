import { getStorage, removeStorage, setStorage } from './storage'

const KEY = 'Q_CWApp_RequestLocationTime'
const HOUR = 3_600_000

/** When the phone last couldn't say where it is. All screens share it, so that drivers are left in peace for a while. */
export const positionFailure = {
  isWithin: (hours: number) => Date.now() - Number(getStorage(KEY) ?? 0) < hours * HOUR,
  remember: () => setStorage(KEY, Date.now()),
  forget: () => removeStorage(KEY),
}
