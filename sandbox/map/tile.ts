import { chance, districtName, placesIn, streetName } from './places'
import { along, type Corner, lake, MAIN, MOTORWAY, type Point, pointAt, riverAt, SIDE_STREETS } from './streets'

const SIZE = 256
/** Names reach into the neighbouring tiles. */
const MARGIN = 90

const { PI, sin, cos, atan, sinh, log, tan, floor, ceil } = Math

function projection(z: number, x: number, y: number) {
  const world = SIZE * 2 ** z
  return {
    to: ({ lat, lng }: Point) => {
      const angle = (lat * PI) / 180
      return [
        ((lng + 180) / 360) * world - x * SIZE,
        ((1 - log(tan(angle) + 1 / cos(angle)) / PI) / 2) * world - y * SIZE,
      ]
    },
    from: (left: number, top: number): Point => ({
      lng: ((left + x * SIZE) / world) * 360 - 180,
      lat: (atan(sinh(PI * (1 - (2 * (top + y * SIZE)) / world))) * 180) / PI,
    }),
  }
}

type Projection = ReturnType<typeof projection>

const pathOf = (points: Point[], { to }: Projection) =>
  `M${points
    .map(point =>
      to(point)
        .map(value => value.toFixed(1))
        .join(' '),
    )
    .join('L')}`

interface View extends Projection {
  z: number
  /** The outermost street lines that can touch the tile. */
  low: Corner
  high: Corner
}

function viewOf(z: number, x: number, y: number): View {
  const map = projection(z, x, y)
  const [low, high] = [map.from(-MARGIN, SIZE + MARGIN), map.from(SIZE + MARGIN, -MARGIN)]
  return {
    ...map,
    z,
    low: { across: low.lng - 0.005, up: low.lat - 0.004 },
    high: { across: high.lng + 0.005, up: high.lat + 0.004 },
  }
}

const indices = (low: number, high: number, step: number) => {
  const first = ceil(low / step)
  return Array.from({ length: Math.max(0, floor(high / step) - first + 1) }, (_, index) => first + index)
}

/** All streets of one axis, as one path. */
function streets(view: View, axis: keyof Corner, step: number, wanted: (index: number) => boolean) {
  const other = axis === 'across' ? 'up' : 'across'
  const every = Math.max(0.0008, (view.high[other] - view.low[other]) / 16)
  return indices(view.low[axis], view.high[axis], step)
    .filter(wanted)
    .map(index => {
      const end = (at: number) => ({ [axis]: index * step, [other]: at }) as unknown as Corner
      return pathOf(along(end(view.low[other]), end(view.high[other]), every), view)
    })
    .join('')
}

const bothWays = (view: View, parts: number, wanted: (index: number) => boolean) =>
  streets(view, 'across', MAIN.across / parts, wanted) + streets(view, 'up', MAIN.up / parts, wanted)

const stroke = (path: string, casing: string, fill: string, width: number) =>
  path &&
  `<path d="${path}" stroke="${casing}" stroke-width="${(width + 1.6).toFixed(1)}"/><path d="${path}" stroke="${fill}" stroke-width="${width.toFixed(1)}"/>`

/** Phones draw each tile anew, so the many small streets of a wide view have no edges. */
function sideStreets(view: View, width: number) {
  const path = bothWays(view, SIDE_STREETS, index => !isMain(index))
  return view.z > 13 ? stroke(path, '#e0dbcf', '#fff', width) : `<path d="${path}" stroke="#fff" stroke-width="1.400"/>`
}

function river(view: View) {
  const [from, to] = [view.low.across, view.high.across]
  const at = Array.from({ length: 33 }, (_, index) => from + ((to - from) * index) / 32)
  const bank = (side: number) => at.map(lng => ({ lng, lat: riverAt(lng).lat + side * riverAt(lng).half }))
  return `${pathOf([...bank(1), ...bank(-1).reverse()], view)}Z`
}

function lakeShore(view: View, grown = 1) {
  const points = Array.from({ length: 40 }, (_, index) => {
    const angle = (index / 40) * 2 * PI
    const reach = grown * (0.86 + 0.08 * sin(angle * 3) + 0.05 * sin(angle * 5 + 1))
    return { lat: lake.lat + lake.up * reach * sin(angle), lng: lake.lng + lake.across * reach * cos(angle) }
  })
  return `${pathOf(points, view)}Z`
}

/** A block between four side streets, a little smaller than the space between them. */
function block(view: View, column: number, row: number, across: number, up: number, size = 0.44) {
  const corner = (x: number, y: number) =>
    pointAt({ across: (column + across + x * 0.5) * MAIN.across, up: (row + up + y * 0.5) * MAIN.up })
  const half = size / 2
  return `${pathOf([corner(-half, -half), corner(half, -half), corner(half, half), corner(-half, half)], view)}Z`
}

const cells = ({ low, high }: View) => {
  const [columns, rows] = [
    indices(low.across - MAIN.across, high.across, MAIN.across),
    indices(low.up - MAIN.up, high.up, MAIN.up),
  ]
  return columns.flatMap(column => rows.map(row => [column, row]))
}

function buildings(view: View) {
  const parts = SIDE_STREETS * 2
  return cells(view)
    .flatMap(([column, row]) =>
      Array.from({ length: parts ** 2 }, (_, index) => {
        const [x, y] = [index % parts, floor(index / parts)]
        if (chance(column * parts + x, row * parts + y, 5) < 0.3) return ''
        return block(view, column, row, (x + 0.5) / parts, (y + 0.5) / parts, 0.13 + chance(x, y, column) * 0.05)
      }),
    )
    .join('')
}

const word = (text: string, [left, top]: number[], size: number, fill: string, weight = 400) =>
  `<text x="${left.toFixed(1)}" y="${top.toFixed(1)}" font-size="${size}" fill="${fill}" font-weight="${weight}">${text}</text>`

function streetNames(view: View) {
  const every = view.z < 14 ? 2 : 1
  return cells(view)
    .filter(([column, row]) => (column + row * 3) % every === 0)
    .map(([column, row]) => {
      const east = view.to(pointAt({ across: (column + 0.5) * MAIN.across, up: row * MAIN.up }))
      const [left, top] = view.to(pointAt({ across: column * MAIN.across, up: (row + 0.5) * MAIN.up }))
      const upright = [...streetName('across', column)]
        .map((letter, index) => word(letter, [left, top + index * 11 - 8], 10, '#7a6a45'))
        .join('')
      return word(streetName('up', row), [east[0], east[1] + 3.5], 10, '#7a6a45') + upright
    })
    .join('')
}

function placeNames(view: View) {
  const colours = { park: '#3f7d3c', pond: '#2f6e9f', sight: '#5d6876' }
  return cells(view)
    .flatMap(([column, row]) => placesIn(column, row))
    .filter(({ kind }) => kind !== 'sight' || view.z > 14)
    .map(place => {
      const [left, top] = view.to(place)
      const dot =
        place.kind === 'sight'
          ? `<circle cx="${left.toFixed(1)}" cy="${(top - 13).toFixed(1)}" r="3" fill="#8b97a5"/>`
          : ''
      return dot + word(place.name, [left, top], 11, colours[place.kind])
    })
    .join('')
}

function districtNames(view: View) {
  const every = view.z < 12 ? 8 : 4
  return cells(view)
    .filter(([column, row]) => column % every === 0 && row % every === 0)
    .map(([column, row]) =>
      word(
        districtName(column, row),
        view.to(pointAt({ across: (column + 0.5) * MAIN.across, up: (row + 0.4) * MAIN.up })),
        13,
        '#4a5058',
        600,
      ),
    )
    .join('')
}

function greens(view: View) {
  const near = cells(view)
  const draw = (kind: string) =>
    near
      .filter(([column, row]) => placesIn(column, row).some(place => place.kind === kind))
      .map(([column, row]) =>
        kind === 'park' && chance(column, row) > 0.86
          ? block(view, column, row, 0.5, 0.5, 1.9)
          : block(view, column, row, 0.375, 0.625, kind === 'pond' ? 0.3 : 0.47),
      )
      .join('')
  return `<path d="${draw('park')}" fill="#cfe9c3"/><path d="${draw('pond')}" fill="#a8d4f2" stroke="#cfe9c3" stroke-width="6" stroke-linejoin="round"/>`
}

const isMain = (index: number) => index % SIDE_STREETS === 0
const isMotorway = (index: number) => index % MOTORWAY === 0

/** One square of the map, in the usual numbering of tiles. */
export function drawTile(z: number, x: number, y: number) {
  const view = viewOf(z, x, y)
  const wide = 2 ** (z - 14)
  const shown = (from: number, draw: () => string) => (z >= from ? draw() : '')
  const motorways = bothWays(view, 1, isMotorway)
  const parts = [
    `<rect width="${SIZE}" height="${SIZE}" fill="#f1eee6"/>`,
    shown(16, () => `<path d="${buildings(view)}" fill="#e6e1d7" stroke="#d9d3c6" stroke-width=".6"/>`),
    shown(11, () => greens(view)),
    '<g fill="none" stroke-linecap="round" stroke-linejoin="round">',
    shown(16, () =>
      stroke(
        bothWays(view, SIDE_STREETS * 2, index => index % 2 !== 0),
        '#e2ddd2',
        '#fff',
        1.6 * wide,
      ),
    ),
    shown(13, () => sideStreets(view, 2.8 * wide)),
    '</g>',
    `<path d="${river(view)}" fill="#a8d4f2"/>`,
    '<g fill="none" stroke-linecap="round" stroke-linejoin="round">',
    shown(11, () =>
      stroke(
        bothWays(view, 1, index => !isMotorway(index)),
        '#ecd9a4',
        '#fff3cf',
        Math.max(1.2, Math.min(14, 4.5 * wide)),
      ),
    ),
    shown(8, () => stroke(motorways, '#e9ad54', '#ffd38a', Math.max(1.4, Math.min(18, 6 * wide)))),
    '</g>',
    `<path d="${lakeShore(view, 1.12)}" fill="#cfe9c3"/><path d="${lakeShore(view)}" fill="#a8d4f2"/>`,
    '<g text-anchor="middle" font-family="PingFang SC, Noto Sans CJK SC, sans-serif">',
    shown(13, () => streetNames(view)),
    '<g stroke="#fff" stroke-width="2.500" stroke-linejoin="round" paint-order="stroke">',
    shown(14, () => placeNames(view)),
    z >= 10 && z < 15 ? districtNames(view) : '',
    shown(
      11,
      () =>
        word('镜湖', view.to(lake), 14, '#2f6e9f') +
        word('钱江', view.to({ lng: 120.282, lat: riverAt(120.282).lat }), 14, '#2f6e9f'),
    ),
    '</g></g>',
  ]
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}" width="${SIZE * 2}" height="${SIZE * 2}">${parts.join('')}</svg>`
}
