/**
 * Stores values as JSON text in localStorage, or in a map in memory if the browser gives no access
 * to it; what is in the map is gone after a reload. getStorage gives undefined for a missing key
 * or text that isn't JSON. setStorage removes the key for an undefined value, and logs a failed
 * write instead of throwing.
 */
type Store = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>

const values = new Map<string, string>()

/** For a browser in which the app may store nothing. */
const memory: Store = {
  getItem: key => values.get(key) ?? null,
  setItem: (key, value) => void values.set(key, value),
  removeItem: key => void values.delete(key),
}

/**
 * Merely reading localStorage can throw, as when the browser blocks site data, so the access
 * itself is inside the try.
 */
function store(): Store {
  try {
    return globalThis.localStorage ?? memory
  } catch {
    return memory
  }
}

export function getStorage<Value = string>(key: string): Value | undefined {
  const text = store().getItem(key)
  if (!text) return undefined
  try {
    return JSON.parse(text)
  } catch {
    // another app on the same address has written this value
    return undefined
  }
}

export function setStorage(key: string, value: unknown) {
  if (!key) return console.warn('storage.set 的第一个参数必须添加')
  try {
    if (value === undefined) removeStorage(key)
    else store().setItem(key, JSON.stringify(value))
  } catch (error) {
    console.error(error)
  }
}

export const storedKeys = (start: string) => Object.keys(store()).filter(key => key.startsWith(start))

export const removeStorage = (key: string) => store().removeItem(key)
