import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'

/** A product code begins with the id of its right, followed by "-". */
export const rightOf = (productCode?: string | null) => productCode?.split('-')[0] ?? ''

/** The id as a number, because the kinds of rights are ranges of ids. */
export const rightKindOf = (productCode?: string | null) => Number(rightOf(productCode))

export const rightMap = (productCode?: string) =>
  pages.stations.nearby({ washSmooth: true, smoothId: rightOf(productCode) })

export const openRightMap = (productCode?: string) => navigateTo(rightMap(productCode))
