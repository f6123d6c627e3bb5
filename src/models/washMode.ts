import type { WashModeItem } from '@/api/machineInfo'

export interface WashMode extends WashModeItem {
  /** The price for a unit of time; `factoryPrice` is that of the whole wash. */
  a0Price?: number
}
