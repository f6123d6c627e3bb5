import { useState } from 'react'
import type { LatLng } from '@/api/records'
import { device } from '@/platform/device'
import { checkPermission, isGranted } from '@/platform/permissions'
import { locate } from '@/platform/position'
import { usePoll } from '@/platform/timing'

/** Only follows the driver if the phone already allows it: this hook never asks for permission. */
export function useMyPosition() {
  const [me, setMe] = useState<LatLng>()
  const onIos = device.platform === 'ios'
  usePoll(
    async left => {
      if (!isGranted(await checkPermission(onIos ? 'LOCATION_ALWAYS' : 'ACCESS_FINE_LOCATION'))) return
      const { latitude: lat, longitude: lng } = await locate()
      if (!left() && lat) setMe(known => (known?.lat === lat && known.lng === lng ? known : { lat, lng }))
    },
    onIos ? 2000 : 12_000,
  )
  return me
}
