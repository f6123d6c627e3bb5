import type { Context } from 'hono'

/** The services of bays and refuelling refuse with an HTTP status, a code of their own and a message. */
export class SiteRefusal extends Error {
  constructor(
    message: string,
    readonly code = '106000',
  ) {
    super(message)
  }
}

export const siteAnswer = (context: Context, data: unknown = null) =>
  context.json({ code: '200', data, message: '操作成功' })

export const siteDecline = (context: Context, { code, message }: SiteRefusal) =>
  context.json({ code, data: null, message }, 400)
