import type { MessageRecord } from '@/api/messageCentre'
import { msgTypeEnum } from '@/constants/app'

interface Jump {
  appRedirectUrl?: string
  params?: string
}

export interface Message extends Omit<MessageRecord, 'requestBody'> {
  text: string
  /** What a tap opens; nothing for a message that only tells. */
  jump: Jump
}

function read(text: unknown): Record<string, unknown> {
  try {
    return JSON.parse(String(text || '{}')) ?? {}
  } catch {
    return {}
  }
}

/** A message as the driver reads it. One whose body can't be read still has its title. */
export function readMessage({ requestBody, ...record }: MessageRecord): Message {
  const push = read(requestBody)
  const request = push[msgTypeEnum[Number(push.msgType)] ?? ''] as { extendedParams?: string } | undefined
  return { ...record, text: String(push.appShowContent ?? ''), jump: read(request?.extendedParams) }
}

export const isUnread = ({ isRead }: Pick<MessageRecord, 'isRead'>) => Number(isRead) === 0
