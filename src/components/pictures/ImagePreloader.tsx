/*
 * Makes the browser fetch pictures ahead of their use and draws nothing itself.
 */
import { useEffect } from 'react'

export function ImagePreloader({ imgs = [] }: { imgs?: (string | undefined)[] }) {
  // Joined into one text because effects compare by identity: a new array with the same addresses
  // doesn't start the loads again.
  const addresses = imgs.filter(Boolean).join('\n')
  useEffect(() => {
    for (const src of addresses.split('\n')) if (src) new Image().src = src
  }, [addresses])
  return null
}
