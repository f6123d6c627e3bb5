import type { Answer } from './answer'

/** An endpoint that always gets the same values beside the caller's. */
export const withFixed =
  <Query, Data>(ask: (data: object) => Promise<Answer<Data>>, fixed: object) =>
  (data: Query) =>
    ask({ ...fixed, ...data } as object)
