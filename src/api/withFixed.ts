import type { Answer } from './answer'

export const withFixed =
  <Query, Data>(ask: (data: object) => Promise<Answer<Data>>, fixed: object) =>
  (data: Query) =>
    ask({ ...fixed, ...data } as object)
