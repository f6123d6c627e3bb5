import { useCallback, useState } from 'react'
import { MAP_CENTER_LATLNG } from '@/constants/app'
import { getStorage, setStorage } from './storage'

interface LatLng {
  lat: number
  lng: number
}

const stored = (key: string) => Number(getStorage(key))

const lastKnown = (): LatLng => ({
  lat: stored('w_userlat') || MAP_CENTER_LATLNG.lat,
  lng: stored('w_userlng') || MAP_CENTER_LATLNG.lng,
})

/**
 * The driver's last known position, a setter that remembers a new one, and whether there is one: the middle of the
 * usual town stands in for a position that nobody knows.
 */
export function useLocation() {
  const [location, setLocation] = useState(lastKnown)
  const remember = useCallback((position: LatLng) => {
    setStorage('w_userlat', position.lat)
    setStorage('w_userlng', position.lng)
    setLocation(position)
  }, [])
  const isKnown = !!stored('w_userlat') && !!stored('w_userlng')
  return [location, remember, isKnown] as const
}
