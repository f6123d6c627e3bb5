import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'

/** The id of the right that a product gives. */
export const rightOf = (productCode?: string | null) => productCode?.split('-')[0] ?? ''

/** The same as a number: kinds of rights are told apart by their order. */
export const rightKindOf = (productCode?: string | null) => Number(rightOf(productCode))

/** The map of the stations that take the right. */
export const rightMap = (productCode?: string) =>
  pages.stations.nearby({ washSmooth: true, smoothId: rightOf(productCode) })

export const openRightMap = (productCode?: string) => navigateTo(rightMap(productCode))
