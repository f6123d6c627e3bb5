/*
 * Writes the labels of a tile as SVG text. Each function walks the cells of the view, works out an
 * anchor in tile pixels and joins the results. Cells are thinned out by their absolute numbers, so
 * neighbouring tiles choose the same ones and a name cut by a border continues on the next tile.
 */
import { districtName, placesIn, streetName } from './places'
import { MAIN, pointAt } from './streets'
import { cells, type View } from './tileView'

export const word = (text: string, [left, top]: number[], size: number, fill: string, weight = 400) =>
  `<text x="${left.toFixed(1)}" y="${top.toFixed(1)}" font-size="${size}" fill="${fill}" font-weight="${weight}">${text}</text>`

export function streetNames(view: View) {
  const every = view.z < 14 ? 2 : 1
  // With `every` at 2 this leaves a chessboard: cells 0,0 and 1,1 keep their names, 1,0 loses
  // them. With 1 the remainder is always 0 and all cells stay.
  return cells(view)
    .filter(([column, row]) => (column + row * 3) % every === 0)
    .map(([column, row]) => {
      const east = view.to(pointAt({ across: (column + 0.5) * MAIN.across, up: row * MAIN.up }))
      const [left, top] = view.to(pointAt({ across: column * MAIN.across, up: (row + 0.5) * MAIN.up }))
      // One text element per letter, 11 pixels apart, for the streets running north and south.
      // Three letters get baselines at -8, 3 and 14, which centres the column on its anchor.
      const upright = [...streetName('across', column)]
        .map((letter, index) => word(letter, [left, top + index * 11 - 8], 10, '#7a6a45'))
        .join('')
      return word(streetName('up', row), [east[0], east[1] + 3.5], 10, '#7a6a45') + upright
    })
    .join('')
}

export function placeNames(view: View) {
  const colours = { park: '#3f7d3c', pond: '#2f6e9f', sight: '#5d6876' }
  return cells(view)
    .flatMap(([column, row]) => placesIn(column, row))
    .filter(({ kind }) => kind !== 'sight' || view.z > 14)
    .map(place => {
      // The name keeps the exact position of the place, and the dot of a sight sits 13 pixels
      // above its baseline.
      const [left, top] = view.to(place)
      const dot =
        place.kind === 'sight'
          ? `<circle cx="${left.toFixed(1)}" cy="${(top - 13).toFixed(1)}" r="3" fill="#8b97a5"/>`
          : ''
      return dot + word(place.name, [left, top], 11, colours[place.kind])
    })
    .join('')
}

export function districtNames(view: View) {
  // The wider the view, the fewer districts: one cell in 64 below zoom 12, otherwise one in 16.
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
