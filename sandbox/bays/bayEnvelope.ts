import type { Context } from 'hono'

/** The bays' service says no with a failure status, a code of its own and a message. */
export class BayRefusal extends Error {
  constructor(
    message: string,
    readonly code = '106000',
  ) {
    super(message)
  }
}

export const bayAnswer = (context: Context, data: unknown = null) =>
  context.json({ code: '200', data, message: '操作成功' })

export const bayDecline = (context: Context, { code, message }: BayRefusal) =>
  context.json({ code, data: null, message }, 400)
