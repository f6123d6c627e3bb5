/*
 * Turns the text messages of a device into typed values: field readers take the JSON apart, and a
 * table maps an arm's code to the name of an event.
 */
import { ownValue } from '@/utils/ownValue'
import { json, record, text } from './readers'

/** The message by which a device says that something has changed, but not what. */
export const CHANGED = '1'

export const readPoint = json(record({ key: text }))

const armEvent = record({ code: text, orderId: text, msg: text })

const SERVICE_ENDS = '服务结束'

const faults = {
  1001: 'obstacle',
  1003: 'deviceAbnormal',
  1004: 'moveBlock',
  1007: 'stop',
  1018: 'deviceAbnormal',
  1020: 'deviceAbnormal',
  1024: 'pressureAbnormal',
  1025: 'pressureAbnormal',
} as const
export type ArmFault = (typeof faults)[keyof typeof faults]

const news: Record<string, ArmFault | 'resetDone' | 'resetFirst'> = {
  ...faults,
  1010: 'resetDone',
  1017: 'resetFirst',
}

export function readArmEvent(message: string) {
  const { code, orderId, msg } = json(armEvent)(message)
  // The end of a service goes before the code: with an `orderId` and this text, code 1007 gives
  // 'serviceEnd', while 1007 alone gives 'stop'.
  return orderId && msg === SERVICE_ENDS ? 'serviceEnd' : ownValue(news, code)
}
