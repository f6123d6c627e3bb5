import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'

/** The id of the right that a product gives. */
export const rightOf = (productCode?: string | null) => productCode?.split('-')[0] ?? ''

/** The map of the stations that take the right. */
export const rightMap = (productCode?: string) =>
  pages.stations.nearby({ washSmooth: true, smoothId: rightOf(productCode) })

export const openRightMap = (productCode?: string) => navigateTo(rightMap(productCode))
