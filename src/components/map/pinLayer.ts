/*
 * Keeps a list of pins and paints them on the canvas of a map render event. `show` turns markers
 * into projected points with ready pictures, and `draw` paints whatever the last `show` left in
 * `pins`, so markers must be set before a frame can show them.
 */
import { fromLonLat } from 'ol/proj'
import type RenderEvent from 'ol/render/Event'
import { apply, multiply } from 'ol/transform'
import type { IFactoryMarker } from '../station/stationMarkers'
import { pinOf } from './pins'

interface Pin {
  at: number[]
  picture: HTMLCanvasElement
}

/** Draws the pins on the map's canvas itself. With hundreds of pins, the library's own layers pause after each drag. */
export function createPinLayer() {
  let pins: Pin[] = []
  return {
    show(markers: IFactoryMarker[]) {
      // Ascending `zIndex`, because later pictures are painted over earlier ones.
      pins = markers
        .toSorted((one, other) => one.zIndex - other.zIndex)
        .map(({ longitude, latitude, appIcon }) => ({
          at: fromLonLat([longitude, latitude]),
          picture: pinOf(appIcon).canvas,
        }))
    },
    draw({ context, frameState, inversePixelTransform }: RenderEvent) {
      if (!(context instanceof CanvasRenderingContext2D) || !frameState || !inversePixelTransform) return
      // `multiply` and `apply` write into their first and second argument respectively, hence the
      // copies: the frame's transform and the stored points must survive for the next frame.
      const toCanvas = multiply(inversePixelTransform.slice(), frameState.coordinateToPixelTransform)
      const { width, height } = context.canvas
      context.save()
      context.resetTransform()
      for (const { at, picture } of pins) {
        const [x = 0, y = 0] = apply(toCanvas, at.slice())
        // The foot of the pin marks the place: a 34 by 40 picture for the point (100, 200) starts
        // at (83, 160).
        const [left, top] = [Math.round(x - picture.width / 2), Math.round(y - picture.height)]
        if (left > width || top > height || left < -picture.width || top < -picture.height) continue
        context.drawImage(picture, left, top)
      }
      context.restore()
    },
  }
}
