/**
 * Describes a street grid that is straight in corner coordinates and bent on the map, with a river
 * and a lake in it. `cornerAt` and `pointAt` convert between the two systems. `drive` lays out
 * candidate ways as corners, orders them by length, turns them into points with `along` and takes
 * the first that keeps clear of the water, apart from its bridge leg.
 */
export interface Point {
  lat: number
  lng: number
}

/** `across` counts to the east and `up` to the north, along streets that bend a little. */
export interface Corner {
  across: number
  up: number
}

const { sin, abs, round } = Math

/**
 * Distance between neighbouring main streets, in degrees of corner coordinates. A main street lies
 * on each whole multiple.
 */
export const MAIN = { across: 0.018, up: 0.015 }
/** Every fourth street is a main street, and every fifth main street a motorway. */
export const SIDE_STREETS = 4
export const MOTORWAY = 5

const bendAcross = (lat: number) => 0.003 * sin(lat * 52) + 0.0012 * sin(lat * 143)
const bendUp = (lng: number) => 0.0026 * sin(lng * 41) + 0.001 * sin(lng * 127)

export const cornerAt = ({ lat, lng }: Point): Corner => ({ across: lng - bendAcross(lat), up: lat - bendUp(lng) })

/**
 * Each bend depends on the other true coordinate, so the way back is found by repetition, starting
 * from the corner itself. The bends are shallow, with slopes below 0.33, so each round leaves less
 * than a third of the larger error.
 */
export function pointAt({ across, up }: Corner): Point {
  let [lat, lng] = [up, across]
  // Both new values are worked out from the previous pair before either is assigned.
  for (let round = 0; round < 5; round++) [lat, lng] = [up + bendUp(lng), across + bendAcross(lat)]
  return { lat, lng }
}

export function along(from: Corner, to: Corner, every = 0.002): Point[] {
  // The longer direction sets the number of parts: 0.005 at 0.002 each gives 3 parts and 4 points.
  // The minimum of 1 avoids a division by zero when both corners are equal.
  const parts = Math.max(1, Math.ceil(Math.max(abs(to.across - from.across), abs(to.up - from.up)) / every))
  return Array.from({ length: parts + 1 }, (_, index) => {
    const share = index / parts
    return pointAt({
      across: from.across + (to.across - from.across) * share,
      up: from.up + (to.up - from.up) * share,
    })
  })
}

export const riverAt = (lng: number) => ({
  lat: 30.228 + 0.2 * (lng - 120.21) + 0.007 * sin((lng - 120.21) * 38),
  half: 0.0042 + 0.0009 * sin(lng * 60),
})

export const lake = { lat: 30.243, lng: 120.138, up: 0.0125, across: 0.0175 }

/**
 * The limit of 1.15 widens the ellipse to about 1.07 of its radii. The shore that the tiles draw
 * stays within 0.99 of them, so a way passes outside the painted water.
 */
const inLake = ({ lat, lng }: Point) => ((lat - lake.lat) / lake.up) ** 2 + ((lng - lake.lng) / lake.across) ** 2 < 1.15

const inRiver = ({ lat, lng }: Point) => {
  const river = riverAt(lng)
  return abs(lat - river.lat) < river.half
}

type Leg = [from: Corner, to: Corner]

const nearest = (value: number, step: number) => round(value / step) * step

/**
 * Five legs: to the nearest side street, along it to the main street at `main`, along that, then
 * back the same way to the goal. `bridged` is the index of the main street leg and must follow any
 * change in the order of the legs.
 */
function wayBy(main: number, axis: keyof Corner, from: Corner, to: Corner): { legs: Leg[]; bridged: number } {
  const other = axis === 'across' ? 'up' : 'across'
  const side = MAIN[other] / SIDE_STREETS
  const corner = (on: number, at: number) => ({ [axis]: on, [other]: at }) as unknown as Corner
  const [start, end] = [nearest(from[other], side), nearest(to[other], side)]
  return {
    legs: [
      [from, corner(from[axis], start)],
      [corner(from[axis], start), corner(main, start)],
      [corner(main, start), corner(main, end)],
      [corner(main, end), corner(to[axis], end)],
      [corner(to[axis], end), to],
    ],
    bridged: 2,
  }
}

const lengthOf = ({ legs }: { legs: Leg[] }) =>
  legs.reduce((sum, [from, to]) => sum + abs(to.across - from.across) + abs(to.up - from.up), 0)

/** Only main streets have bridges, and none leads over the lake. */
export function drive(start: Point, end: Point): Point[][] {
  const [from, to] = [cornerAt(start), cornerAt(end)]
  const ways = (['across', 'up'] as const)
    .flatMap(axis => {
      const middle = round((from[axis] + to[axis]) / 2 / MAIN[axis])
      // Half the distance in streets, plus three more on either side for detours. Corners 0.06
      // apart across are 3.3 streets, so `reach` is 5 and 11 streets are tried.
      const reach = Math.ceil(abs(from[axis] - to[axis]) / MAIN[axis] / 2) + 3
      return Array.from({ length: reach * 2 + 1 }, (_, index) =>
        wayBy((middle - reach + index) * MAIN[axis], axis, from, to),
      )
    })
    .sort((one, other) => lengthOf(one) - lengthOf(other))
  const draw = ({ legs }: (typeof ways)[number]) => legs.map(([one, other]) => along(one, other))
  const isDry = (way: (typeof ways)[number]) =>
    !draw(way).some((leg, index) => leg.some(point => inLake(point) || (index !== way.bridged && inRiver(point))))
  // With the shortest way first, the first dry one is the best. If none is dry, the shortest is
  // used all the same.
  return draw(ways.find(isDry) ?? ways[0])
}
