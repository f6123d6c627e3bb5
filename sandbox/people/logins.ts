/*
 * Signs users in by phone number or by WeChat account, and lets them change their number or sign
 * out. Both ways of signing in check a code where a phone number is given, find or create its user
 * and end in `logIn`, which ties the device to the user and opens the session.
 */
import type { Context, Hono } from 'hono'
import type { Desk } from '../desk/desk'
import { answer, decline, expired } from '../service/envelope'
import { newUser, type User, type Users } from './users'
import { addVerificationCodes } from './verificationCodes'
import { addWechatAccounts } from './wechatAccounts'

export function addLogins(app: Hono, desk: Desk, users: Users) {
  const codes = addVerificationCodes(app, desk)
  const wechat = addWechatAccounts(app, desk, users)

  const userOf = (mobile: string) => [...users.users.values()].find(user => user.mobile === mobile)

  function userFor(mobile: string) {
    // An unknown number gets a new user with the highest id plus one, so signing in also
    // registers. Call this only after the code was checked.
    const user = userOf(mobile) ?? newUser(Math.max(...users.users.keys()) + 1, mobile)
    users.add(user)
    return user
  }

  function logIn(context: Context, { id }: User) {
    const uuid = context.req.query('UUID') ?? ''
    users.devices.set(uuid, id)
    return answer(context, users.openSession(id, uuid))
  }

  app.get('/auth/app/loginByUUID', context => {
    const { UUID, mobile = '', smsCode } = context.req.query()
    // `refusal` gives the reason as text, and an empty result means that the code is right.
    const refused = UUID ? codes.refusal(mobile, smsCode) : '缺少设备标识'
    return refused ? decline(context, refused) : logIn(context, userFor(mobile))
  })

  app.get('/auth/app/loginByUnionId', context => {
    const { UUID, unionId, mobile, smsCode } = context.req.query()
    const account = wechat.find(unionId)
    if (!UUID || !account) return decline(context, '微信登录信息有误')
    const known = users.users.get(account.userId ?? 0)
    // Without a number only an account that already has a user gets in. Code 201 sets the request
    // to bind a number apart from other refusals.
    if (!mobile) return known ? logIn(context, known) : decline(context, '请先绑定手机号', 201)

    const refused = codes.refusal(mobile, smsCode)
    if (refused) return decline(context, refused)
    const user = userFor(mobile)
    // Keeps one user from belonging to two WeChat accounts. It has to run before the binding
    // below.
    if (wechat.accounts.some(one => one !== account && one.userId === user.id))
      return decline(context, '该手机号已绑定其他微信号')
    account.userId = user.id
    return logIn(context, user)
  })

  app.post('/auth/update/mobile', async context => {
    if (!users.isSignedIn(context)) return expired(context)
    const { newMobile, msgCode } = await context.req.json<{ newMobile: string; msgCode: string }>()
    // The user's own present number counts as taken too.
    if (userOf(newMobile)) return decline(context, '该手机号已被其他账号使用')
    const refused = codes.refusal(newMobile, msgCode)
    if (refused) return decline(context, refused)
    users.current(context).mobile = newMobile
    return answer(context)
  })

  app.post('/auth/logOut', async context => {
    if (!users.isSignedIn(context)) return expired(context)
    const { mobile } = await context.req.parseBody()
    if (mobile !== users.current(context).mobile) return decline(context, '手机号与当前账号不符')
    users.closeSession(context)
    return answer(context)
  })
}
