const MARK = 'phone'

export const onSecondPhone = (page: string, phone = 2) => `/?${MARK}=${phone}#/${page.replace(/^\//, '')}`

export const keyOn = (phone: string, key: string) => `${MARK} ${phone} ${key}`

/** Gives the window of a second phone its own storage, so that another driver can be logged in there. */
export function separateSecondPhone() {
  const phone = new URLSearchParams(location.search).get(MARK)
  if (!phone) return
  const shared = localStorage
  const own = (key: string) => keyOn(phone, key)
  const memory: Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> = {
    getItem: key => shared.getItem(own(key)),
    setItem: (key, value) => shared.setItem(own(key), value),
    removeItem: key => shared.removeItem(own(key)),
  }
  Object.defineProperty(globalThis, 'localStorage', { value: memory })
}
