import type { Context } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'

const envelope = (good: boolean, code: number | string, text: string, data: unknown) => ({
  code,
  status: good ? 1 : 0,
  success: good,
  data,
  msg: text,
  info: text,
  message: text,
})

export const answer = (context: Context, data: unknown = null) => context.json(envelope(true, 200, '操作成功', data))

/** A business error: the transport worked, the envelope says no. */
export const decline = (context: Context, text: string, code: number | string = 500, data: unknown = null) =>
  context.json(envelope(false, code, text, data))

/** A failure status. */
export const refuse = (context: Context, text: string, status: ContentfulStatusCode) =>
  context.json(envelope(false, status, text, null), status)

/** The service has two ways to say that the login has expired. */
export const expired = (context: Context, older = false) =>
  older
    ? context.json({ status: '-999', success: false, data: null, info: '登录已失效' })
    : context.json(envelope(false, 401, '登录已失效', null))

/** Thrown anywhere in a call: the service declines with this message. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number | string = 500,
  ) {
    super(message)
  }
}
