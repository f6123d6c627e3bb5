const MARK = 'phone'

/** The address under which a page opens on a phone of somebody else; each number is another person's. */
export const onSecondPhone = (page: string, phone = 2) => `/?${MARK}=${phone}#/${page.replace(/^\//, '')}`

/** Where that phone keeps a value of its memory. */
export const keyOn = (phone: string, key: string) => `${MARK} ${phone} ${key}`

/** Gives the window of a second phone a memory of its own, so that another driver can use it. */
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
