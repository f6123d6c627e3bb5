import { messageOf, succeeded } from '@/api/answer'
import type { IUserInfo } from '@/api/login'
import { microSaveOrUpdateUserKeyValueApi } from '@/api/user'
import { showToast } from '@/platform/dialogs'

/** A consent that the driver has given once is never taken back here. */
export async function microUpdateAgreement({ userId, attentionStatus }: IUserInfo, agreed: boolean) {
  if (!userId || attentionStatus) return
  const consent = { keyName: 'f_attention_status', keyValue: agreed ? 1 : 0 } as const
  const saved = microSaveOrUpdateUserKeyValueApi({ userId, keyValuePairCommandList: [consent] })
  // without an answer the driver agrees again at the next order; by now the machine may be moving, so nothing is said
  const answer = await saved.catch(() => undefined)
  if (answer && !succeeded(answer)) showToast(messageOf(answer))
}
