import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { writeQuery } from '@/utils/query'

/** The wash that the list of cars leads back to, or out of. */
export interface WashPage {
  /** Absent at a gantry. */
  machineType?: 'tunnel'
  urlParams?: Record<string, string | number | undefined>
}

/** Opens the list of cars that the machines can't wash, or may damage. */
export function showUnsupportedCars({ machineType, urlParams }: WashPage, factoryName?: string) {
  const backParams = writeQuery(urlParams)
  const query = { from: 'vulnerable', mode: machineType ?? '', showBtn: true, factoryName, backParams }
  navigateTo(pages.gantry.unfitCars(query))
}
