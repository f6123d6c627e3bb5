import type { WashModeItem } from '@/api/machineInfo'

export interface WashMode extends WashModeItem {
  /** What a unit of time costs, where factoryPrice is the price of the whole wash. */
  a0Price?: number
}
