/*
 * Draws one square of the map as SVG text. `drawTile` gets a view for the tile, lets the zoom
 * decide which layers appear, and joins them in painting order. That order carries meaning: the
 * river covers side streets, while main streets and motorways come after it and so appear as
 * bridges. Most helpers gather all shapes of a layer into one path, which keeps the number of
 * elements small.
 */
import { chance, placesIn } from './places'
import { along, type Corner, lake, MAIN, MOTORWAY, pointAt, riverAt, SIDE_STREETS } from './streets'
import { districtNames, placeNames, streetNames, word } from './tileNames'
import { cells, indices, pathOf, SIZE, type View, viewOf } from './tileView'

const { PI, sin, cos, floor } = Math

/**
 * Counts in side streets, whereas `isMotorway` counts in main streets, so each fits just one
 * spacing.
 */
const isMain = (index: number) => index % SIDE_STREETS === 0
const isMotorway = (index: number) => index % MOTORWAY === 0

/**
 * `axis` is the coordinate that stays fixed along a street, so 'across' gives the streets running
 * north and south. `wanted` receives the index in units of `step`.
 */
function streets(view: View, axis: keyof Corner, step: number, wanted: (index: number) => boolean) {
  const other = axis === 'across' ? 'up' : 'across'
  // A street is drawn in about 16 pieces however wide the view is, but with no piece shorter than
  // 0.0008, which is fine enough for the bends.
  const every = Math.max(0.0008, (view.high[other] - view.low[other]) / 16)
  return indices(view.low[axis], view.high[axis], step)
    .filter(wanted)
    .map(index => {
      const end = (at: number) => ({ [axis]: index * step, [other]: at }) as unknown as Corner
      return pathOf(along(end(view.low[other]), end(view.high[other]), every), view)
    })
    .join('')
}

/**
 * `parts` is the number of streets per main street spacing: 1 gives the main streets alone, 4 adds
 * the side streets.
 */
const bothWays = (view: View, parts: number, wanted: (index: number) => boolean) =>
  streets(view, 'across', MAIN.across / parts, wanted) + streets(view, 'up', MAIN.up / parts, wanted)

/**
 * The casing is painted first and is 1.6 wider, which leaves an edge of 0.8 on both sides. An
 * empty path gives an empty string and no elements.
 */
const stroke = (path: string, casing: string, fill: string, width: number) =>
  path &&
  `<path d="${path}" stroke="${casing}" stroke-width="${(width + 1.6).toFixed(1)}"/><path d="${path}" stroke="${fill}" stroke-width="${width.toFixed(1)}"/>`

/** A wide view has many side streets; without edges they are drawn more quickly. */
function sideStreets(view: View, width: number) {
  const path = bothWays(view, SIDE_STREETS, index => !isMain(index))
  return view.z > 13 ? stroke(path, '#e0dbcf', '#fff', width) : `<path d="${path}" stroke="#fff" stroke-width="1.400"/>`
}

function river(view: View) {
  const [from, to] = [view.low.across, view.high.across]
  const at = Array.from({ length: 33 }, (_, index) => from + ((to - from) * index) / 32)
  // `side` is 1 for the northern bank and -1 for the southern one. The second is reversed below so
  // that the outline runs round the water instead of crossing itself.
  const bank = (side: number) => at.map(lng => ({ lng, lat: riverAt(lng).lat + side * riverAt(lng).half }))
  return `${pathOf([...bank(1), ...bank(-1).reverse()], view)}Z`
}

function lakeShore(view: View, grown = 1) {
  const points = Array.from({ length: 40 }, (_, index) => {
    const angle = (index / 40) * 2 * PI
    // Waves of 3 and 5 whole turns close without a jump. They keep `reach` between 0.73 and 0.99
    // before `grown` is applied.
    const reach = grown * (0.86 + 0.08 * sin(angle * 3) + 0.05 * sin(angle * 5 + 1))
    return { lat: lake.lat + lake.up * reach * sin(angle), lng: lake.lng + lake.across * reach * cos(angle) }
  })
  return `${pathOf(points, view)}Z`
}

/**
 * `across` and `up` give the centre as shares of a cell, and `size` is twice the side. A size of
 * 0.47 round 0.375 covers about 0.26 to 0.49, just inside the side streets at 0.25 and 0.5.
 */
function block(view: View, column: number, row: number, across: number, up: number, size = 0.44) {
  const corner = (x: number, y: number) =>
    pointAt({ across: (column + across + x * 0.5) * MAIN.across, up: (row + up + y * 0.5) * MAIN.up })
  const half = size / 2
  return `${pathOf([corner(-half, -half), corner(half, -half), corner(half, half), corner(-half, half)], view)}Z`
}

function buildings(view: View) {
  const parts = SIDE_STREETS * 2
  return cells(view)
    .flatMap(([column, row]) =>
      Array.from({ length: parts ** 2 }, (_, index) => {
        // Numbers the 64 plots of a cell row by row: index 10 is x 2 and y 1, with its centre at
        // 0.3125 and 0.1875. About three plots in ten stay empty.
        const [x, y] = [index % parts, floor(index / parts)]
        if (chance(column * parts + x, row * parts + y, 5) < 0.3) return ''
        return block(view, column, row, (x + 0.5) / parts, (y + 0.5) / parts, 0.13 + chance(x, y, column) * 0.05)
      }),
    )
    .join('')
}

function greens(view: View) {
  const near = cells(view)
  // `chance(column, row)` is the same value by which `placesIn` grants a park, so a value above
  // 0.86 means an existing park, grown here to nearly the whole cell.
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

export function drawTile(z: number, x: number, y: number) {
  const view = viewOf(z, x, y)
  // Scale for street widths: 1 at zoom 14, doubling with each level, so 4 at zoom 16 and 0.5 at
  // 13.
  const wide = 2 ** (z - 14)
  // Takes a function so that a hidden layer costs no drawing work.
  const shown = (from: number, draw: () => string) => (z >= from ? draw() : '')
  const motorways = bothWays(view, 1, isMotorway)
  // Odd eighths are the lanes between side streets; even ones belong to other layers. Main street
  // widths are clamped: zoom 16 would give 18 and gets 14, zoom 11 would give 0.56 and gets 1.2.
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
  // Coordinates stay within 256 units while the picture is shown at twice that size.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}" width="${SIZE * 2}" height="${SIZE * 2}">${parts.join('')}</svg>`
}
