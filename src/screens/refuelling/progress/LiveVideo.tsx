import { useEffect, useRef } from 'react'

interface LiveVideoProps {
  address: string
  className?: string
  onFailure: () => void
}

const PLAYLIST = 'application/vnd.apple.mpegurl'

/** Plays the stream of a camera, also in browsers that can't read its playlist themselves. */
export function LiveVideo({ address, className, onFailure }: LiveVideoProps) {
  const player = useRef<HTMLVideoElement>(null)
  useEffect(() => {
    const video = player.current
    if (!video) return
    if (!/\.m3u8(\?|$)/.test(address) || video.canPlayType(PLAYLIST)) {
      video.src = address
      return
    }
    let left = false
    let stop = () => {}
    import('hls.js/light').then(({ default: Hls }) => {
      if (left) return
      const stream = new Hls()
      stream.on(Hls.Events.ERROR, (_, { fatal }) => fatal && onFailure())
      stream.loadSource(address)
      stream.attachMedia(video)
      stop = () => stream.destroy()
    }, onFailure)
    return () => {
      left = true
      stop()
    }
  }, [address, onFailure])
  return <video ref={player} className={className} autoPlay muted playsInline onError={onFailure} />
}
