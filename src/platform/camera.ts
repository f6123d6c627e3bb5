/**
 * Opens a camera, preferably the one on the back, and returns its stream with controls for the
 * first video track. `adjust` merges each change into one shared object: `{ torch: true }` and
 * then `{ zoom: 2 }` send both the second time. A refused change is ignored, so `adjustments`
 * holds what was asked for, not what took effect.
 */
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
  onLost: (run: () => void) => void
  close: () => void
}

export async function openBackCamera(): Promise<Camera> {
  const stream = await navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'environment', width: { ideal: 1280 }, height: { ideal: 720 } },
  })
  const [track] = stream.getVideoTracks()
  if (!track) throw new DOMException('no picture', 'NotFoundError')
  const { torch, zoom }: Abilities = track.getCapabilities?.() ?? {}
  // a new set of constraints replaces the earlier one, so all of them are sent each time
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
    // Stopping the track through `close` fires no 'ended' event, so this reports only a loss from
    // elsewhere.
    onLost: run => track.addEventListener('ended', run),
    close: () => track.stop(),
  }
}
