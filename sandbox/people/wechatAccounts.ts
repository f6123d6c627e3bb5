/*
 * Plays the steps of a WeChat login: it lists the accounts, exchanges a chosen unionId for a code,
 * and exchanges the code for the unionid. An account can be bound to a user through userId, which
 * the desk can undo. The mobile number is looked up in users at each request, so a change there
 * shows at once.
 */
import { randomUUID } from 'node:crypto'
import type { Hono } from 'hono'
import type { Desk } from '../desk/desk'
import { known } from '../desk/input'
import { answer, decline } from '../service/envelope'
import type { Users } from './users'

interface WechatAccount {
  unionId: string
  name: string
  /**
   * Missing while the account isn't bound to a user.
   */
  userId?: number
}

export interface SheetAccount {
  unionId: string
  name: string
  mobile: string
}

export function addWechatAccounts(app: Hono, desk: Desk, { users }: Users) {
  const accounts: WechatAccount[] = [
    { unionId: 'union-lin', name: '林小满', userId: 20001 },
    { unionId: 'union-chen', name: '陈一舟' },
  ]
  /** Each code can be used once. */
  const codes = new Map<string, WechatAccount>()

  app.get('/phone/wechat/accounts', context =>
    answer(
      context,
      accounts.map(
        ({ unionId, name, userId = 0 }): SheetAccount => ({ unionId, name, mobile: users.get(userId)?.mobile ?? '' }),
      ),
    ),
  )

  app.post('/phone/wechat/authorize', async context => {
    const { unionId } = await context.req.json()
    const account = accounts.find(one => one.unionId === unionId)
    if (!account) return decline(context, '没有这个微信号')
    const code = randomUUID()
    codes.set(code, account)
    return answer(context, { code })
  })

  app.get('/auth/app/getUserInfo', context => {
    const code = context.req.query('code') ?? ''
    const account = codes.get(code)
    // Deleted before the answer, so a second request with the same code is declined.
    codes.delete(code)
    return account ? answer(context, { unionid: account.unionId }) : decline(context, '微信授权已失效，请重试')
  })

  desk.addPanel('wechat', {
    title: '微信号',
    state: () =>
      accounts.map(({ unionId, name, userId }) => ({
        unionId,
        昵称: name,
        手机号: users.get(userId ?? 0)?.mobile ?? '',
      })),
    switches: {
      unbind: {
        label: '解除手机号绑定',
        fields: { unionId: 'union-chen' },
        run({ unionId }) {
          const account = accounts.find(one => one.unionId === unionId)
          known(account, unionId).userId = undefined
        },
      },
    },
  })

  // Callers get the stored accounts themselves, so a userId set on one shows in the list and on
  // the desk panel.
  return { find: (unionId?: string) => accounts.find(account => account.unionId === unionId), accounts }
}
