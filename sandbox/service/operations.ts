/*
 * Plays the services behind the self-service bays and refuelling: login, dictionaries and
 * pictures. A driver who is logged in to the main app gets a code, trades it for an access token,
 * and sends that token with the guarded calls; refuelling calls must also be signed. Codes, tokens
 * and pictures are held in memory. The guards have to be registered before the routes they
 * protect, since Hono runs handlers in the order of registration.
 */
import { randomUUID } from 'node:crypto'
import type { Context, Hono } from 'hono'
import type { getSysDictItemListApi, StoredPicture } from '../../src/api/operations'
import { type SignedCall, signatureOf } from '../../src/api/signature'
import type { Desk } from '../desk/desk'
import type { User, Users } from '../people/users'
import { sandboxSettings } from '../settings'
import { answer, refuse } from './envelope'

type Dictionary = NonNullable<Awaited<ReturnType<typeof getSysDictItemListApi>>['data']>

/**
 * Object.entries gives whole-number keys as text in ascending order, so the entries come out
 * sorted by code, however they were written.
 */
const names = (texts: Record<string, string>): Dictionary =>
  Object.entries(texts).map(([subEntryCode, promptName]) => ({ subEntryCode, promptName }))

const dictionaries: Record<string, Dictionary> = {
  'ks/wash_order_status_vo': names({ 1: '待支付', 2: '服务中', 3: '服务异常终止', 4: '已完成', 5: '已取消' }),
  'hv/oil_status': names({
    1: '待加油',
    2: '加油中',
    3: '已自动扣款',
    4: '待支付',
    5: '待支付',
    6: '加油完成',
    7: '已取消',
    8: '支付确认中',
  }),
  'hv/cover_mode': names({ 1: '自己开', 2: '机器人帮我开' }),
  'hv/oil_pay_type': names({ 2: '加油卡', 3: '手机支付' }),
  'hv/oil_product_type': names({ 92: '92', 95: '95', 98: '98' }),
}

/**
 * Lies under hv/ext, so a refuelling call passes the token guard first and the signature check
 * second.
 */
const REFUELLING = '/hv/ext/client/'
/**
 * Applies to uploads only; keepPicture stores SVG without this check.
 */
const PHOTO = /^image\/(jpeg|png|webp|gif)$/

export function addOperations(app: Hono, desk: Desk, users: Users) {
  const codes = new Map<string, User>()
  /** Without a user, the driver's other phone has got a newer one. */
  const tokens = new Map<string, User | undefined>()
  const pictures = new Map<string, Blob>()

  app.get('/auth/getCodeByCurrentLoginUser', context => {
    const code = randomUUID()
    codes.set(code, users.current(context))
    return answer(context, code)
  })

  app.post('/omc/ext/client/user/login', async context => {
    const { code } = await context.req.json<{ code: string }>()
    const user = codes.get(code)
    // Deleted before the user is checked, so a code works once: a second login with it is refused
    // with 400.
    codes.delete(code)
    if (!user) return refuse(context, '登录码已失效', 400)
    const accessToken = randomUUID()
    tokens.set(accessToken, user)
    return answer(context, { accessToken })
  })

  // The header's whole value is the token; no scheme such as "Bearer" is cut off.
  const tokenOf = (context: Context) => context.req.header('authorization') ?? ''
  const currentBayUser = (context: Context) => tokens.get(tokenOf(context))
  // The login itself and /omc/picture/ are outside these families, so both work without a token.
  // An unknown token gets 401; one that is known but has lost its user gets 403.
  for (const family of ['ks/ext', 'omc/system', 'hv/ext'])
    app.use(`/${family}/*`, (context, next) =>
      currentBayUser(context)
        ? next()
        : Promise.resolve(refuse(context, '登录已失效，请重新进入', tokens.has(tokenOf(context)) ? 403 : 401)),
    )
  desk.addPanel('bayTokens', {
    title: '自助与加油的登录',
    state: () => [...tokens.values()].map(user => ({ 用户: user?.id ?? '已在另一部手机上登录' })),
    switches: {
      take: {
        label: '在另一部手机上登录',
        run() {
          // Sets undefined instead of deleting, because tokens.has() must stay true for the guard
          // to answer 403 and not 401.
          for (const token of tokens.keys()) tokens.set(token, undefined)
        },
      },
    },
  })

  app.use(`${REFUELLING}*`, async (context, next) => {
    const method = context.req.method as SignedCall['method']
    // The signature covers everything but itself, with the timestamp handed over separately.
    // Reading the JSON here doesn't take it from the route's handler, as Hono keeps the parsed
    // body.
    const { sign, timestamp, ...data } = method === 'GET' ? context.req.query() : await context.req.json()
    // The signed path is relative: "/hv/ext/client/a/b" is signed as "a/b".
    const call = { method, path: context.req.path.slice(REFUELLING.length), timestamp, data }
    return sign === signatureOf(call, sandboxSettings.refuelSigningKey) ? next() : refuse(context, '签名错误', 400)
  })

  app.get('/omc/system/sysDict/getSysDictItemList', context => {
    const { subSystemCode, entryCode } = context.req.query()
    return answer(context, dictionaries[`${subSystemCode}/${entryCode}`] ?? [])
  })

  app.post('/omc/system/resource/saveResource', async context => {
    const { dataFile } = await context.req.parseBody()
    // parseBody gives text for an ordinary field and undefined for a missing one; both are refused
    // here, before the type is read.
    if (typeof dataFile !== 'object' || !PHOTO.test(dataFile.type)) return refuse(context, '请上传图片', 400)
    const key = randomUUID()
    pictures.set(key, dataFile)
    return answer(context, key)
  })

  app.get('/omc/system/resource/getBatchResourceInfo', context => {
    // Unknown keys are dropped silently, so the answer can be shorter than the request and callers
    // must match by userUniqueKey.
    const keys = (context.req.query('userUniqueKeyList') ?? '').split(',').filter(key => pictures.has(key))
    return answer(
      context,
      keys.map((userUniqueKey): StoredPicture => {
        // Has no origin; the caller puts the service's own in front.
        const address = `/omc/picture/${userUniqueKey}`
        return { userUniqueKey, resourceUrl: address, previewUrl: address }
      }),
    )
  })

  app.get('/omc/picture/:key', async context => {
    const picture = pictures.get(context.req.param('key'))
    if (!picture) return context.notFound()
    return context.body(await picture.arrayBuffer(), 200, { 'content-type': picture.type })
  })

  return {
    currentBayUser,
    // Lets other code store a drawing under a key of its choice; an existing picture with that key
    // is replaced.
    keepPicture: (key: string, drawing: string) =>
      void pictures.set(key, new Blob([drawing], { type: 'image/svg+xml' })),
  }
}
