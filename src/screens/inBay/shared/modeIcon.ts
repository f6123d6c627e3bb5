import type { InBayMode } from '@/api/inBayMachines'
import { settings } from '@/constants/settings'

/** The picture of a machine's mode, also as it looks once it is chosen. */
export const modeIcon = ({ modeIcon }: InBayMode, active: boolean) =>
  `${settings.assetOrigin}/operate-kestro/carWashMode/${modeIcon}${active ? '-active' : ''}.png`
