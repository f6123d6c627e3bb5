const CENTRE = 106
const RADIUS = 90
const [TOP, MIDDLE, BOTTOM] = [107, 184, 260]

const at = (y: number, degrees: number, radius = RADIUS) => {
  const turn = (degrees * Math.PI) / 180
  return `${(CENTRE + radius * Math.sin(turn)).toFixed(1)} ${(y - radius * Math.cos(turn)).toFixed(1)}`
}
/** A slice of the disc around the end of the car, clockwise from the top. */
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

/** The ten areas of the drawing, clockwise from the top. */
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

/** The areas keep their places when the car stands turned round; what lies there is another part of it. */
export const washAreas = (isTurned: boolean) =>
  shapes.map((shape, area) => ({ area, shape, name: names[(area + (isTurned ? 5 : 0)) % names.length] }))

/** Takes an area in or out; the list stays ascending. */
export const toggleArea = (chosen: number[], area: number) =>
  chosen.includes(area) ? chosen.filter(one => one !== area) : [...chosen, area].sort((one, other) => one - other)
