/*
 * Plays one camera's live picture in a muted video element, natively or through hls.js, and
 * reports a failure of either way to onFailure.
 */
import { useEffect, useRef } from 'react'
import { useModule } from '@/loading/useModule'

interface LiveVideoProps {
  address: string
  className?: string
  onFailure: () => void
}

const PLAYLIST = 'application/vnd.apple.mpegurl'

/** Browsers that can't read the camera's playlist themselves load a library for it. */
export function LiveVideo({ address, className, onFailure }: LiveVideoProps) {
  const player = useRef<HTMLVideoElement>(null)
  // An address such as "a.m3u8?x=1" counts as a playlist. canPlayType answers with an empty string
  // where the browser can't play the type, so only there is the library needed.
  const needsHelp = /\.m3u8(\?|$)/.test(address) && !document.createElement('video').canPlayType(PLAYLIST)
  const Hls = useModule(() => import('hls.js/light'), needsHelp).module?.default
  // onFailure must stay the same function between renders, or each render destroys the stream and
  // starts a new one.
  useEffect(() => {
    if (!player.current || !Hls) return
    const stream = new Hls()
    stream.on(Hls.Events.ERROR, (_, { fatal }) => fatal && onFailure())
    stream.loadSource(address)
    stream.attachMedia(player.current)
    return () => stream.destroy()
  }, [address, Hls, onFailure])
  return (
    <video
      ref={player}
      src={needsHelp ? undefined : address}
      className={className}
      autoPlay
      muted
      playsInline
      onError={onFailure}
    />
  )
}
