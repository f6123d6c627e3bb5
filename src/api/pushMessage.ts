import { msgTypeEnum } from '@/constants/app'
import { code, json, record, text } from './readers'

const push = record({ msgType: code(), appShowContent: text })
const jump = record({ appRedirectUrl: text, params: text })

/** The service sends the push request that made a message, as JSON text. A broken one gives an empty message. */
export const pushMessage = json((sent: Record<string, unknown>) => {
  const { msgType = 0, appShowContent } = push(sent)
  const request = sent[msgTypeEnum[msgType] ?? ''] as { extendedParams?: string } | undefined
  return { text: appShowContent, jump: json(jump)(request?.extendedParams) }
})
