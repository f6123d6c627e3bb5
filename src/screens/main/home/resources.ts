import type { ActivityResource } from '@/api/system'

/** What the operator places on the home tab, by the type of the resource. */
export const Kind = { header: 6, gift: 2, tile: 3, club: 8, strip: 9, top: 10 } as const

/** Undefined until the first answer. */
export type Resources = ActivityResource[] | undefined

export const ofKind = (resources: Resources, kind: number) => resources?.filter(({ type }) => type === kind)
