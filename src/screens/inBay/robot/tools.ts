/*
 * Ties the tools of the bay to the keys under which their state is reported, merges reported
 * points into one status, and decides which pushed messages call for a new read.
 */
import { CHANGED, readPoint } from '@/api/armEvents'

export const toolKeys = {
  dust: 'rx_dedusting_start',
  foam: 'rx_single_step_bubble',
  water: 'rx_single_step_pre',
} as const

export type ToolStatus = Record<keyof typeof toolKeys, boolean>

const entries = Object.entries(toolKeys) as [keyof ToolStatus, string][]

/** A tool that the answer doesn't name keeps its last state. */
export const toolStatus = (points: Record<string, boolean | undefined>, known?: ToolStatus) =>
  Object.fromEntries(entries.map(([tool, key]) => [tool, points[key] ?? known?.[tool] ?? false])) as ToolStatus

/**
 * Besides the bare CHANGED message, a point counts if its key belongs to one of the tools.
 */
export function isNews(message: string) {
  const { key } = readPoint(message)
  return message === CHANGED || entries.some(([, known]) => known === key)
}
