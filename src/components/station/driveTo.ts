import type { LatLng } from '@/api/records'
import { showToast } from '@/platform/dialogs'
import { openLocation } from '@/platform/mapApps'

interface Destination extends Partial<LatLng> {
  name: string
}

/** Without a position the map app would lead the driver to 0°, 0° in the sea. */
export function driveTo({ lat, lng, name }: Destination) {
  if (lat && lng) openLocation({ latitude: lat, longitude: lng, name })
  else showToast('暂时没有这个站点的位置')
}
