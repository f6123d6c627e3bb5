import { watchDriver } from './session'

/** A screen that stands reads what changes no more often: a younger answer is a new one. */
const MOMENT = 5000
/** So long an answer may draw a screen that asks anew. */
const MINUTE = 60_000

interface Memory<Data> {
  /** The question. */
  about: string
  isSameDriver: () => boolean
  /** The newest one, which may still be on its way. Until it is old nobody asks again. */
  answer?: Promise<Data>
  newUntil: number
  /** The last good answer, and how long it may be shown. */
  data?: Data
  shownUntil: number
}

const memories = new Set<() => void>()

/** The driver wants to see everything as it is now. */
export function forgetRemembered() {
  for (const forget of memories) forget()
}

/**
 * A question whose last good answer draws the screen while it is asked anew. A new answer that says the same is the same
 * object: no screen notices it.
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
    // whoever only asks ahead leaves the failure to the page
    own.answer.catch(() => undefined)
    return own.answer
  }
  return Object.assign(read, {
    /** What may be shown until there is a new answer. */
    known(query: Query) {
      const own = recall(query)
      return own && Date.now() < own.shownUntil ? own.data : undefined
    },
    /** A page shows it: its minute begins when the page is left, and the next page asks anew, however soon it opens. */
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
