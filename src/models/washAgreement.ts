import { messageOf, succeeded } from '@/api/answer'
import type { IUserInfo } from '@/api/login'
import { microSaveOrUpdateUserKeyValueApi } from '@/api/user'
import { showModal, showToast } from '@/platform/dialogs'

/** A consent that the driver has given once is never taken back here. */
export async function microUpdateAgreement({ userId, attentionStatus }: IUserInfo, agreed: boolean) {
  if (!userId || attentionStatus) return
  const consent = { keyName: 'f_attention_status', keyValue: agreed ? 1 : 0 } as const
  try {
    const answer = await microSaveOrUpdateUserKeyValueApi({ userId, keyValuePairCommandList: [consent] })
    if (!succeeded(answer)) showToast(messageOf(answer))
  } catch {
    showModal('网络异常，请重试')
  }
}
