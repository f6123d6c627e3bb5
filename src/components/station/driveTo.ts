import type { Numeric } from '@/api/records'
import { showToast } from '@/platform/dialogs'
import { openLocation } from '@/platform/mapApps'

interface Destination {
  lat?: Numeric | null
  lng?: Numeric | null
  name: string
}

/** Has a map app lead the driver to a station; one without a position would lead them into the sea. */
export function driveTo({ lat, lng, name }: Destination) {
  const [latitude, longitude] = [Number(lat), Number(lng)]
  if (latitude && longitude) openLocation({ latitude, longitude, name })
  else showToast('暂时没有这个站点的位置')
}
