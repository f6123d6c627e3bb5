/** The phone's key-value store; values keep their types as JSON text. */
export const storage = globalThis.localStorage

export function getStorage<Value = string>(key: string): Value | undefined {
  const text = storage.getItem(key)
  if (!text) return undefined
  try {
    return JSON.parse(text)
  } catch {
    // written by somebody else on the same address
    return undefined
  }
}

export function setStorage(key: string, value: unknown) {
  if (!key) return console.warn('storage.set 的第一个参数必须添加')
  try {
    if (value === undefined) storage.removeItem(key)
    else storage.setItem(key, JSON.stringify(value))
  } catch (error) {
    console.error(error)
  }
}

export const removeStorage = (key: string) => storage.removeItem(key)
