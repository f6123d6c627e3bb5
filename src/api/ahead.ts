import { headStart } from '@/utils/headStart'
import { watchDriver } from './session'

/**
 * An endpoint that can be asked before the page stands that needs the answer. The page's own first question takes it over,
 * if it comes soon and from the same driver.
 */
export function askableAhead<Query, Answer>(ask: (query: Query) => Promise<Answer>) {
  const early = headStart<Answer>()
  let sameDriver = watchDriver()
  const nameOf = (query: Query) => JSON.stringify(query)
  return Object.assign(
    (query: Query) => {
      const answer = early.take(nameOf(query))
      return answer && sameDriver() ? answer : ask(query)
    },
    {
      ahead(query: Query) {
        sameDriver = watchDriver()
        return early.give(nameOf(query), ask(query))
      },
    },
  )
}

/** An endpoint that parts of one screen ask for the same thing at the same moment: they share the answer on its way. */
export function sharedOnItsWay<Query, Answer>(ask: (query: Query) => Promise<Answer>) {
  const onWay = new Map<string, Promise<Answer>>()
  return (query: Query) => {
    const name = JSON.stringify(query)
    const answer = onWay.get(name) ?? ask(query).finally(() => onWay.delete(name))
    onWay.set(name, answer)
    return answer
  }
}
