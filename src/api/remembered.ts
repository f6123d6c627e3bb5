import { watchDriver } from './session'

/** In milliseconds. Within this time an answer counts as new, and the service isn't asked again. */
const MOMENT = 5000
/** In milliseconds. An older answer isn't shown while the service is asked again. */
const MINUTE = 60_000

interface Memory<Data> {
  about: string
  isSameDriver: () => boolean
  answer?: Promise<Data>
  newUntil: number
  data?: Data
  shownUntil: number
}

const memories = new Set<() => void>()

export function forgetRemembered() {
  for (const forget of memories) forget()
}

/**
 * A page can show the last good answer at once while the service is asked again. If the new answer says the same, it is
 * the same object, so that the page isn't drawn again.
 */
export function remembered<Query extends object, Data>(ask: (query: Query) => Promise<Data>) {
  let memory: Memory<Data> | undefined
  memories.add(() => {
    memory = undefined
  })
  const recall = (query: Query) =>
    memory?.about === JSON.stringify(query) && memory.isSameDriver() ? memory : undefined

  async function askAnew(query: Query, own: Memory<Data>) {
    try {
      const data = await ask(query)
      if (JSON.stringify(data) !== JSON.stringify(own.data)) own.data = data
      own.newUntil = Date.now() + MOMENT
      own.shownUntil = Math.max(own.shownUntil, Date.now() + MINUTE)
      return own.data as Data
    } catch (failure) {
      if (memory === own) memory = undefined
      throw failure
    }
  }
  function read(query: Query) {
    const own = recall(query) ?? {
      about: JSON.stringify(query),
      isSameDriver: watchDriver(),
      newUntil: 0,
      shownUntil: 0,
    }
    memory = own
    if (own.answer && Date.now() < own.newUntil) return own.answer
    own.newUntil = Date.now() + MOMENT
    own.answer = askAnew(query, own)
    // nobody may be waiting for this answer yet, and then the browser would report its failure as unhandled
    own.answer.catch(() => undefined)
    return own.answer
  }
  return Object.assign(read, {
    /** The last good answer, to be shown until the new one has come. */
    known(query: Query) {
      const own = recall(query)
      return own && Date.now() < own.shownUntil ? own.data : undefined
    },
    /** The minute begins when the page that shows the answer is left. The next page always asks again. */
    keep(query: Query) {
      const own = recall(query)
      if (!own) return undefined
      own.shownUntil = Number.POSITIVE_INFINITY
      return () => {
        own.newUntil = 0
        own.shownUntil = Date.now() + MINUTE
      }
    },
  })
}
