/*
 * Shows the accounts a driver can sign in with and turns the tap into an outcome: an object with a
 * code, or the string 'refused' or 'failed'. askInSheet fetches the accounts before it opens the
 * sheet. Allowing posts the chosen unionId, the other buttons close with a fixed string, and
 * either way close settles the promise that askInSheet returned.
 */
import { useState } from 'react'
import type { Answer } from '../../src/api/answer'
import type { SheetAccount } from '../people/wechatAccounts'
import styles from './authorizeSheet.module.css'
import { openSheet } from './openSheet'
import { Sheet } from './Sheet'
import sheet from './sheet.module.css'

type Outcome = { code: string } | 'refused' | 'failed'

async function authorize(unionId: string): Promise<Outcome> {
  const body = JSON.stringify({ unionId })
  const answer: Answer<{ code: string } | null> = await (
    await fetch('/phone/wechat/authorize', { method: 'POST', body })
  ).json()
  // An answer without data becomes 'failed', so null never leaves this function.
  return answer.data ?? 'failed'
}

interface AuthorizeSheetProps {
  accounts: SheetAccount[]
  close: (outcome: Outcome) => void
}

function AuthorizeSheet({ accounts, close }: AuthorizeSheetProps) {
  // The first account is chosen beforehand. With an empty list the choice is '', and allowing
  // still posts it.
  const [chosen, setChosen] = useState(accounts[0]?.unionId ?? '')
  // The second handler catches a lost connection or an unreadable answer. Without it the sheet
  // would stay open and its promise would never settle.
  const allow = () => authorize(chosen).then(close, () => close('failed'))
  return (
    <Sheet app="微信" note="模拟授权登录" onCancel={() => close('refused')}>
      <p className={styles.question}>Vandrel智能 申请获取你的昵称和头像</p>
      <div className={styles.accounts} role="radiogroup" aria-label="微信号">
        {accounts.map(({ unionId, name, mobile }) => (
          <label key={unionId}>
            <span className={styles.portrait}>{name.slice(0, 1)}</span>
            <span>
              {name}
              <small>{mobile ? `已绑定 ${mobile}` : '未绑定手机号'}</small>
            </span>
            <input type="radio" name="account" checked={unionId === chosen} onChange={() => setChosen(unionId)} />
          </label>
        ))}
      </div>
      <button type="button" className={sheet.main} onClick={allow}>
        允许
      </button>
      <div className={sheet.others}>
        <button type="button" onClick={() => close('refused')}>
          拒绝
        </button>
        <button type="button" onClick={() => close('failed')}>
          让授权失败
        </button>
      </div>
    </Sheet>
  )
}

export async function askInSheet() {
  const { data }: Answer<SheetAccount[]> = await (await fetch('/phone/wechat/accounts')).json()
  return openSheet<Outcome>(close => <AuthorizeSheet accounts={data} close={close} />)
}
