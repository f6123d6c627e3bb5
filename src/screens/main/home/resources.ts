import type { ActivityResource } from '@/api/system'

/** The operator's pictures for this tab, by the service's numbers for their types. */
export const Kind = { header: 6, gift: 2, tile: 3, club: 8, strip: 9, top: 10 } as const

export type Resources = ActivityResource[] | undefined

export const ofKind = (resources: Resources, kind: number) => resources?.filter(({ type }) => type === kind)
