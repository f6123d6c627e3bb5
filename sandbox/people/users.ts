/*
 * Keeps users, device bindings and login sessions in memory and decides whom a request belongs to.
 * A device's uuid leads to a user id, openSession issues an access token for that user, and later
 * requests send it in the accesstoken header, where sessionOf looks it up. Guarded paths turn away
 * requests without a session; elsewhere current falls back to the guest. Other modules work on the
 * returned live maps and user objects, so addUsers has to run before them.
 */
import { randomUUID } from 'node:crypto'
import type { Context, Hono } from 'hono'
import type { SentLogin } from '../../src/api/login'
import type { IUserAccountInfo } from '../../src/api/user'
import type { Desk } from '../desk/desk'
import { known } from '../desk/input'
import { answer, decline, expired, Refusal } from '../service/envelope'
import { sandboxSettings } from '../settings'
import { drivers } from './drivers'

export interface User {
  id: number
  mobile: string
  nickName: string
  realName: string
  avatar: string
  birthDate: string
  sex?: number
  /** "5" is a frozen user: the pages that sell washes refuse them. */
  qualityRating: string
  flags: Record<string, string | number>
  account: Omit<IUserAccountInfo, 'userId' | 'id'>
}

const ratings: Record<string, string> = { 1: '正常', 5: '冻结' }

interface Session {
  userId: number
  uuid: string
}

/**
 * Users created without an account share this one object, so a change made in place would show for
 * each of them.
 */
const blankAccount = { restAmount: 0, realRestAmount: 0, rechargeAmount: 0, totalAmount: 0 }

/**
 * known is spread last, so its values win over the defaults. The default nickname takes the last
 * four digits: 13000000000 gives 车主0000.
 */
export const newUser = (id: number, mobile: string, known: Partial<User> = {}): User => ({
  id,
  mobile,
  nickName: `车主${mobile.slice(-4)}`,
  realName: '',
  avatar: '',
  birthDate: '',
  qualityRating: '1',
  flags: {},
  account: blankAccount,
  ...known,
})

const { guestOpenId, guestUserId } = sandboxSettings

/**
 * Path prefixes that need a session. Of the auth paths just one is listed, because login by device
 * runs under auth before a session exists.
 */
const GUARDED = [
  'user',
  'vdl-user',
  'factory',
  'point',
  'ticket',
  'activity',
  'msgcore',
  'z7z8',
  'goods',
  'order',
  'ding',
  'auth/getCodeByCurrentLoginUser',
  'washorder',
]

export function addUsers(app: Hono, desk: Desk) {
  const users = new Map<number, User>()
  const devices = new Map<string, number>([[guestOpenId, guestUserId]])
  const sessions = new Map<string, Session>()
  /** Whether the next expired answer has the form of the older services. */
  let olderForm = false

  const add = (user: User) => users.set(user.id, user)
  add(newUser(guestUserId, '13000000000', { nickName: '游客' }))
  add(
    newUser(drivers.林小满.id, drivers.林小满.phone, {
      nickName: '林小满',
      realName: '林小满',
      sex: 2,
      flags: { f_auto_no: '浙A36K7M' },
      account: { restAmount: 66, realRestAmount: 66, rechargeAmount: 100, totalAmount: 100 },
    }),
  )

  const { 周明 } = drivers
  add(newUser(周明.id, 周明.phone, { nickName: '周明', realName: '周明', sex: 1 }))

  const sessionOf = (context: Context) => sessions.get(context.req.header('accesstoken') ?? '')

  // The user must already be in users: the cast hides a missing one, and reading its flags would
  // throw. Each call adds a session, and earlier tokens of the same user stay valid. The profile
  // values follow the flags in keyValueMap, so they win over flags of the same name.
  function openSession(userId: number, uuid: string): SentLogin {
    const user = users.get(userId) as User
    const accessToken = randomUUID()
    sessions.set(accessToken, { userId, uuid })
    return {
      userInfo: {
        userId,
        keyValueMap: {
          ...user.flags,
          f_birth_date: user.birthDate,
          f_realname: user.realName,
          f_sex: user.sex ?? null,
          f_quality_rating: user.qualityRating,
        },
      },
      avatar: user.avatar,
      userName: user.mobile,
      nickName: user.nickName,
      phone: user.mobile,
      jsessionid: randomUUID(),
      accessToken,
    }
  }

  // Hono runs handlers in the order of registration, so these guards must be added before the
  // routes they cover.
  for (const family of GUARDED)
    app.use(`/${family}/*`, async (context, next) => {
      if (sessionOf(context)) return next()
      // The flip comes before the use, so the first expired answer passes true, the second false,
      // and so on.
      olderForm = !olderForm
      return expired(context, olderForm)
    })

  const current = (context: Context) => users.get(sessionOf(context)?.userId ?? guestUserId) as User

  // Refuses the guest even when the guest has an open session, as a bound device can give one.
  function driver(context: Context, code?: number) {
    const user = current(context)
    if (user.id === guestUserId) throw new Refusal('请先登录', code)
    return user
  }

  /** The driver for whom the desk acts. */
  const latestDriver = () =>
    [...sessions.values()].findLast(({ userId }) => userId !== guestUserId)?.userId ?? drivers.林小满.id

  app.get('/auth/app/getInfoByUUID', context => {
    const uuid = context.req.query('uuid') ?? ''
    const userId = devices.get(uuid)
    return userId ? answer(context, openSession(userId, uuid)) : decline(context, '该设备未绑定用户')
  })

  desk.addPanel('users', {
    title: '用户与设备',
    state: () =>
      [...users.values()].map(user => ({
        id: user.id,
        手机号: user.mobile,
        昵称: user.nickName,
        信用: ratings[user.qualityRating],
        设备: [...devices].filter(([, id]) => id === user.id).map(([uuid]) => uuid),
      })),
    switches: {
      bind: {
        label: '把设备绑定到用户',
        fields: { uuid: '', userId: '20001' },
        // The uuid is the key, so binding a device again moves it to the new user, while one user
        // can have several devices.
        run: ({ uuid = '', userId }) => void devices.set(uuid, known(users.get(Number(userId)), userId).id),
      },
      rate: {
        label: '设置信用',
        fields: { userId: '20001', rating: ratings },
        run({ userId, rating }) {
          known(users.get(Number(userId)), userId).qualityRating = rating ?? ''
        },
      },
    },
  })
  desk.addPanel('sessions', {
    title: '登录会话',
    state: () => [...sessions.values()].map(({ userId, uuid }) => ({ userId, uuid })),
    switches: { expire: { label: '让所有会话过期', run: () => sessions.clear() } },
  })

  return {
    current,
    driver,
    latestDriver,
    openSession,
    isSignedIn: (context: Context) => !!sessionOf(context),
    closeSession: (context: Context) => void sessions.delete(context.req.header('accesstoken') ?? ''),
    users,
    devices,
    add,
  }
}

export type Users = ReturnType<typeof addUsers>
