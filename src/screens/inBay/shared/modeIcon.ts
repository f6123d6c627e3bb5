import type { InBayMode } from '@/api/inBayMachines'
import { asset } from '@/constants/files'

/** The picture of a machine's mode, also as it looks once it is chosen. */
export const modeIcon = ({ modeIcon }: InBayMode, active: boolean) =>
  asset(`/operate-kestro/carWashMode/${modeIcon}${active ? '-active' : ''}.png`)
