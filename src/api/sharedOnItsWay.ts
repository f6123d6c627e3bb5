import { storedDriver } from './session'

/** Parts of one screen ask the same question at the same moment: they share one request. */
export function sharedOnItsWay<Query, Answer>(ask: (query: Query) => Promise<Answer>) {
  const onWay = new Map<string, Promise<Answer>>()
  return (query: Query) => {
    const name = JSON.stringify([storedDriver(), query])
    const answer = onWay.get(name) ?? ask(query).finally(() => onWay.delete(name))
    onWay.set(name, answer)
    return answer
  }
}
