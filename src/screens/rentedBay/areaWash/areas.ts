const CENTRE = 106
const RADIUS = 90
const [TOP, MIDDLE, BOTTOM] = [107, 184, 260]

const at = (y: number, degrees: number, radius = RADIUS) => {
  const turn = (degrees * Math.PI) / 180
  return `${(CENTRE + radius * Math.sin(turn)).toFixed(1)} ${(y - radius * Math.cos(turn)).toFixed(1)}`
}
/** A slice of the circle around one end of the car. The angles run clockwise from the top. */
const slice = (y: number, from: number, to: number) =>
  `M${CENTRE} ${y}L${at(y, from)}A${RADIUS} ${RADIUS} 0 0 1 ${at(y, to)}Z`
const side = (x: number, from: number, to: number) => `M${x} ${from}h${RADIUS}V${to}h${-RADIUS}Z`

const names = [
  '车头中间',
  '车头右侧',
  '车身右前',
  '车身右后',
  '车尾右侧',
  '车尾中间',
  '车尾左侧',
  '车身左后',
  '车身左前',
  '车头左侧',
]

/** Clockwise from the top, like the names. */
const shapes = [
  slice(TOP, -30, 30),
  slice(TOP, 30, 90),
  side(CENTRE, TOP, MIDDLE),
  side(CENTRE, MIDDLE, BOTTOM),
  slice(BOTTOM, 90, 150),
  slice(BOTTOM, 150, 210),
  slice(BOTTOM, 210, 270),
  side(CENTRE - RADIUS, MIDDLE, BOTTOM),
  side(CENTRE - RADIUS, TOP, MIDDLE),
  slice(TOP, 270, 330),
]

/** When the car stands the other way round, the areas stay in place and get the names of the opposite ones. */
export const washAreas = (isTurned: boolean) =>
  shapes.map((shape, area) => ({ area, shape, name: names[(area + (isTurned ? 5 : 0)) % names.length] }))

export const toggleArea = (chosen: number[], area: number) =>
  chosen.includes(area) ? chosen.filter(one => one !== area) : [...chosen, area].sort((one, other) => one - other)
