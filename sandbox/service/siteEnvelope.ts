import type { Context } from 'hono'

/** The services of bays and fuel lanes say no with a failure status, a code of its own and a message. */
export class SiteRefusal extends Error {
  constructor(
    message: string,
    readonly code = '106000',
  ) {
    super(message)
  }
}

/** The feedback service answers in the same way. */
export const siteAnswer = (context: Context, data: unknown = null) =>
  context.json({ code: '200', data, message: '操作成功' })

export const siteDecline = (context: Context, { code, message }: SiteRefusal) =>
  context.json({ code, data: null, message }, 400)
