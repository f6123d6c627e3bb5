/** What cameras of phones offer beyond a picture; the standard's types don't know it. */
interface Abilities extends MediaTrackCapabilities {
  torch?: boolean
  zoom?: { min: number; max: number }
}

interface Adjustments {
  torch?: boolean
  zoom?: number
}

export interface Camera {
  stream: MediaStream
  hasTorch: boolean
  zoom?: { min: number; max: number }
  adjust: (change: Adjustments) => void
  readonly adjustments: Adjustments
  /** Called when somebody else takes the camera away. */
  onLost: (run: () => void) => void
  close: () => void
}

/** Fails with the browser's error. */
export async function openBackCamera(): Promise<Camera> {
  const stream = await navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'environment', width: { ideal: 1280 }, height: { ideal: 720 } },
  })
  const [track] = stream.getVideoTracks()
  if (!track) throw new DOMException('no picture', 'NotFoundError')
  const { torch, zoom }: Abilities = track.getCapabilities?.() ?? {}
  // each change replaces the ones before it
  const adjustments: Adjustments = {}
  return {
    stream,
    hasTorch: !!torch,
    zoom,
    adjustments,
    adjust(change) {
      Object.assign(adjustments, change)
      track.applyConstraints({ advanced: [adjustments as MediaTrackConstraintSet] }).catch(() => undefined)
    },
    onLost: run => track.addEventListener('ended', run),
    close: () => track.stop(),
  }
}
