/*
 * Opens the list of unsupported cars; the page's own parameters travel as one string in
 * `backParams`, apart from the list's query.
 */
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { writeQuery } from '@/utils/query'

export interface WashPage {
  machineType?: 'tunnel'
  urlParams?: Record<string, string | number | undefined>
}

export function showUnsupportedCars({ machineType, urlParams }: WashPage, factoryName?: string) {
  const backParams = writeQuery(urlParams)
  const query = { from: 'vulnerable', mode: machineType ?? '', showBtn: true, factoryName, backParams }
  navigateTo(pages.gantry.unfitCars(query))
}
