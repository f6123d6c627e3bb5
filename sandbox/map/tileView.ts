/*
 * Converts between points on earth and pixels within one tile, using the Web Mercator projection.
 * `viewOf` joins that conversion with the bounds of the tile in corner coordinates, and `cells`
 * and `indices` turn these bounds into the grid numbers to draw.
 */
import { type Corner, MAIN, type Point } from './streets'

export const SIZE = 256
/** The names of places reach into the neighbouring tiles. */
const MARGIN = 90

const { PI, cos, atan, sinh, log, tan, floor, ceil } = Math

function projection(z: number, x: number, y: number) {
  // Width of the whole map in pixels: 512 at zoom 1. There longitude 0 lies at 256, the right edge
  // of tile 0 and the left edge of tile 1.
  const world = SIZE * 2 ** z
  return {
    to: ({ lat, lng }: Point) => {
      const angle = (lat * PI) / 180
      return [
        ((lng + 180) / 360) * world - x * SIZE,
        ((1 - log(tan(angle) + 1 / cos(angle)) / PI) / 2) * world - y * SIZE,
      ]
    },
    // Exact inverse of `to`. Pixels grow downwards while latitude grows upwards.
    from: (left: number, top: number): Point => ({
      lng: ((left + x * SIZE) / world) * 360 - 180,
      lat: (atan(sinh(PI * (1 - (2 * (top + y * SIZE)) / world))) * 180) / PI,
    }),
  }
}

type Projection = ReturnType<typeof projection>

export const pathOf = (points: Point[], { to }: Projection) =>
  `M${points
    .map(point =>
      to(point)
        .map(value => value.toFixed(1))
        .join(' '),
    )
    .join('L')}`

export interface View extends Projection {
  z: number
  low: Corner
  high: Corner
}

export function viewOf(z: number, x: number, y: number): View {
  const map = projection(z, x, y)
  // South-west is the lower left corner of the tile, hence the large `top` for `low`.
  const [low, high] = [map.from(-MARGIN, SIZE + MARGIN), map.from(SIZE + MARGIN, -MARGIN)]
  // The extra degrees exceed the largest bends, 0.0042 across and 0.0036 up, so no street that
  // bends into the picture is missed.
  return {
    ...map,
    z,
    low: { across: low.lng - 0.005, up: low.lat - 0.004 },
    high: { across: high.lng + 0.005, up: high.lat + 0.004 },
  }
}

/**
 * Lists the multiples of `step` within the range: 0.02 to 0.05 at 0.018 gives just 2. A range
 * without one gives an empty list.
 */
export const indices = (low: number, high: number, step: number) => {
  const first = ceil(low / step)
  return Array.from({ length: Math.max(0, floor(high / step) - first + 1) }, (_, index) => first + index)
}

/**
 * Starts one cell early, because a cell spreads east and north from its index and may reach into
 * the view from outside.
 */
export const cells = ({ low, high }: View) => {
  const [columns, rows] = [
    indices(low.across - MAIN.across, high.across, MAIN.across),
    indices(low.up - MAIN.up, high.up, MAIN.up),
  ]
  return columns.flatMap(column => rows.map(row => [column, row]))
}
