/*
 * Keeps the last position in storage and hands it to React components. Storing one also calls the
 * listeners in a shared set, so that hooks mounted without a position pick it up. Once a hook
 * knows a position it leaves the set, and from then on follows its own `remember` only.
 */
import { useCallback, useEffect, useState } from 'react'
import { MAP_CENTER_LATLNG } from '@/constants/app'
import { getStorage, setStorage } from './storage'

interface LatLng {
  lat: number
  lng: number
}

const stored = (key: string) => Number(getStorage(key)) || 0

/** 0 while the position is unknown. */
export const lastPosition = (): LatLng => ({ lat: stored('w_userlat'), lng: stored('w_userlng') })

const waiting = new Set<() => void>()

export function rememberPosition(lat: number, lng: number) {
  setStorage('w_userlat', lat)
  setStorage('w_userlng', lng)
  for (const learn of waiting) learn()
}

function isPositionKnown() {
  const { lat, lng } = lastPosition()
  // A coordinate of exactly 0 counts as missing, so both must be non-zero.
  return !!lat && !!lng
}

function lastOrUsual(): LatLng {
  const { lat, lng } = lastPosition()
  return { lat: lat || MAP_CENTER_LATLNG.lat, lng: lng || MAP_CENTER_LATLNG.lng }
}

/** Until the position is known, the middle of the company's home town stands in for it. */
export function useLocation() {
  const [location, setLocation] = useState(lastOrUsual)
  const [isKnown, setIsKnown] = useState(isPositionKnown)
  useEffect(() => {
    if (isKnown) return
    function learn() {
      if (!isPositionKnown()) return
      setLocation(lastOrUsual)
      setIsKnown(true)
    }
    // Looks once before waiting, as a position may have been stored between the first render and
    // this effect.
    learn()
    waiting.add(learn)
    return () => void waiting.delete(learn)
  }, [isKnown])
  const remember = useCallback((position: LatLng) => {
    rememberPosition(position.lat, position.lng)
    setLocation(position)
  }, [])
  return [location, remember, isKnown] as const
}
