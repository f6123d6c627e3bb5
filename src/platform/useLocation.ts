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

/** The driver's last known position, and a setter that remembers a new one. */
export function useLocation() {
  const [location, setLocation] = useState(lastKnown)
  const remember = useCallback((position: LatLng) => {
    setStorage('w_userlat', position.lat)
    setStorage('w_userlng', position.lng)
    setLocation(position)
  }, [])
  return [location, remember] as const
}
