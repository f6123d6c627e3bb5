import { CHANGED, readPoint } from '@/api/armEvents'

/** Points that tell whether a tool of the bay runs. */
export const toolKeys = {
  dust: 'rx_dedusting_start',
  foam: 'rx_single_step_bubble',
  water: 'rx_single_step_pre',
} as const

/** Whether each of them runs. */
export type ToolStatus = Record<keyof typeof toolKeys, boolean>

const entries = Object.entries(toolKeys) as [keyof ToolStatus, string][]

/** A point without a value says nothing new. */
export const toolStatus = (points: Record<string, boolean | undefined>, known?: ToolStatus) =>
  Object.fromEntries(entries.map(([tool, key]) => [tool, points[key] ?? known?.[tool] ?? false])) as ToolStatus

/** Whether a message of the machine tells of a change that this screen shows. */
export function isNews(message: string) {
  const { key } = readPoint(message)
  return message === CHANGED || entries.some(([, known]) => known === key)
}
