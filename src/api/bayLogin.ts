import { showToast } from '@/platform/dialogs'
import { getStorage, setStorage } from '@/platform/storage'
import { type Answer, messageOf } from './answer'
import { get, PATIENT, post } from './endpoint'
import { type Id, sameId } from './records'
import { watchDriver } from './session'

// patient, because a token that comes late serves the next request
const getCode = get<void, string | null>('/auth/getCodeByCurrentLoginUser', PATIENT)
const logIn = post<{ code: string }, { accessToken?: string } | null>('/omc/ext/client/user/login', {
  isLogin: true,
  ...PATIENT,
})

export async function kestroLogin() {
  const asker = getStorage<Id>('w_userid')
  const current = await getCode().catch((failure: Answer) => {
    showToast(messageOf(failure))
    throw failure
  })
  // a phone without a user gets one while it waits for its first code
  if (!current.data || (asker && !sameId(asker, getStorage('w_userid')))) throw current

  const sameDriver = watchDriver()
  const answer = await logIn({ code: current.data })
  if (!answer.data?.accessToken || !sameDriver()) throw answer
  setStorage('authorizationKestro', answer.data.accessToken)
}
