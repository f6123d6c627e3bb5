/*
 * Serves the current user's profile and account, and saves changes to the profile and flags. The
 * routes work on the object held in users, not on a copy, so a change shows in later answers and
 * at the next login.
 */
import type { Hono } from 'hono'
import type { ProfileChange, SentAccount, SentProfile, UserFlags } from '../../src/api/user'
import { answer, decline } from '../service/envelope'
import type { Users } from './users'

export function addProfile(app: Hono, { current }: Users) {
  app.get('/user/getUserInfoByCurrentLoginUser', context => {
    const user = current(context)
    const { id, avatar: userAvatar, nickName, mobile, flags } = user
    return answer(context, {
      userVO: { id, userAvatar, nickName, mobile, createTime: '2026-03-01 09:00:00' },
      keyValuePairVos: {
        username: mobile,
        birthDate: user.birthDate,
        realname: user.realName,
        sex: user.sex,
        safetyStatus: String(flags.f_safety_status ?? 0),
        attentionStatus: String(flags.f_attention_status ?? 0),
      },
    } satisfies SentProfile)
  })

  app.post('/user/updateUserByCurrentLoginUser', async context => {
    const user = current(context)
    const change = await context.req.json<ProfileChange>()
    // Once a birth date is stored, a change that contains the field is declined as a whole, even
    // with the same date, and its other fields aren't saved.
    if ('birthDate' in change && user.birthDate) return decline(context, '生日只能修改一次')
    Object.assign(user, change)
    return answer(context)
  })

  app.post('/user/userKeyValue/saveOrUpdate', async context => {
    const { keyValuePairCommandList } = await context.req.json<UserFlags>()
    // Flags are merged key by key, so a key that isn't listed keeps its value.
    for (const { keyName, keyValue } of keyValuePairCommandList) current(context).flags[keyName] = keyValue
    return answer(context)
  })

  app.get('/vdl-user/account/get', context => {
    const { id, account } = current(context)
    return answer(context, { userId: id, id, ...account } satisfies SentAccount)
  })
}
