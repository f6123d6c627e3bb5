import type { Context } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'

/** These calls still answer in an older form. */
const OLDER =
  /^\/(factory\/app\/(factory\/(list\/status|queryById|getDistanceToFactory|getItemsAndOpenById)$|factoryCollect\/)|third\/ccb\/getUseTicketStatus$)/

const messageField = (path: string) => {
  if (OLDER.test(path) || path.startsWith('/ticket/')) return 'info'
  return path.startsWith('/evaluation/') || path.startsWith('/template/') ? 'message' : 'msg'
}

const envelope = ({ req: { path } }: Context, good: boolean, code: number | string, text: string, data: unknown) => ({
  ...(OLDER.test(path) ? { status: good ? 1 : 0 } : { code }),
  success: good,
  data,
  [messageField(path)]: text,
})

export const answer = (context: Context, data: unknown = null) =>
  context.json(envelope(context, true, 200, '操作成功', data))

/** Some services send null instead of an empty list. */
export const orNull = <Item>(list: Item[]) => (list.length ? list : null)

/** The HTTP status is still 200: only the envelope says that the call was refused. */
export const decline = (context: Context, text: string, code: number | string = 500) =>
  context.json(envelope(context, false, code, text, null))

export const refuse = (context: Context, text: string, status: ContentfulStatusCode) =>
  context.json(envelope(context, false, status, text, null), status)

/** The service has two ways to say that the login has expired. */
export const expired = (context: Context, older = false) =>
  context.json(
    older
      ? { status: '-999', success: false, data: null, info: '登录已失效' }
      : { code: 401, success: false, data: null, msg: '登录已失效' },
  )

/** A call that throws this is declined with its message. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number | string = 500,
  ) {
    super(message)
  }
}
