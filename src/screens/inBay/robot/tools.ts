import type { Numeric } from '@/api/records'

/** Points that tell whether a tool of the bay runs. */
export const toolKeys = {
  dust: 'rx_dedusting_start',
  foam: 'rx_single_step_bubble',
  water: 'rx_single_step_pre',
} as const

/** "1" on, "0" off. */
export type ToolStatus = Record<keyof typeof toolKeys, string>

const entries = Object.entries(toolKeys) as [keyof ToolStatus, string][]

/** A point without a value says nothing new. */
export const toolStatus = (points: Record<string, Numeric>, known?: ToolStatus) =>
  Object.fromEntries(
    entries.map(([tool, key]) => [tool, String(points[key] ?? '') || known?.[tool] || '0']),
  ) as ToolStatus

/** Whether a message of the machine tells of a change that this screen shows. */
export function isNews(message: string) {
  if (message === '1') return true
  try {
    const { key } = JSON.parse(message)
    return entries.some(([, known]) => known === key)
  } catch {
    return false
  }
}
