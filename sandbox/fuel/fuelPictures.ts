/**
 * Draws three station scenes as SVG text, each once by day and once by night. Small helpers return
 * fragments placed by x and y and coloured from one of the two palettes. A scene joins these
 * fragments, and draw sets them on a shared sky and ground. The results are built once, when the
 * module loads, and kept by name in storePhotos.
 */
const lights = {
  day: {
    sky: '#d5ecfa',
    ground: '#c9d2d8',
    road: '#8e9aa4',
    house: '#fff',
    roof: '#2a7de1',
    lamp: '#fff',
    car: '#f2c832',
  },
  night: {
    sky: '#14233b',
    ground: '#26364d',
    road: '#3a4a60',
    house: '#2f425c',
    roof: '#3f92dd',
    lamp: '#ffe98a',
    car: '#f2c832',
  },
}

type Light = (typeof lights)[keyof typeof lights]

const car = (x: number, y: number, { car }: Light) =>
  `<g transform="translate(${x} ${y})"><path d="M2 26V17q1-5 9-6l12-9q5-2 12-2h16q8 0 13 4l9 7 12 2q6 2 6 8v5Z" fill="${car}"/><path d="M22 11 30 4q2-1 5-1h8v8Zm25-8h6q4 0 7 2l6 6H47Z" fill="#eef8ff"/><circle cx="20" cy="26" r="7" fill="#2f333a"/><circle cx="70" cy="26" r="7" fill="#2f333a"/></g>`

/**
 * At y 112 the 52 high body ends at 164, the line where draw begins the ground. The canopy's posts
 * end there too, at 92 + 72.
 */
const pump = (x: number, y: number, { roof, lamp }: Light) =>
  `<g transform="translate(${x} ${y})"><rect width="26" height="52" rx="4" fill="${roof}"/><rect x="5" y="6" width="16" height="12" rx="2" fill="${lamp}"/><path d="M26 20h5v22q0 4 4 4" fill="none" stroke="#56616d" stroke-width="3"/></g>`

const canopy = ({ house, roof, lamp }: Light) =>
  `<path d="M70 74h220v18H70Z" fill="${roof}"/><path d="M96 92h10v72H96Zm158 0h10v72h-10Z" fill="${house}"/><path d="M120 92h22v4h-22Zm50 0h22v4h-22Zm50 0h22v4h-22Z" fill="${lamp}"/>`

/**
 * Takes no palette, so its colours are the same by day and night.
 */
const arm =
  '<path d="M244 164v-50h14v50Z" fill="#56616d"/><path d="M251 116 214 100l-16 24" fill="none" stroke="#3f92dd" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/><circle cx="251" cy="114" r="9" fill="#f2c832"/>'

const arrow = (path: string) =>
  `<path d="${path}" fill="none" stroke="#fce032" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>`

/**
 * SVG paints in order, so later pieces cover earlier ones: the road lies under the canopy, and the
 * arm comes last to stay in front of the car.
 */
const scenes: Record<string, (light: Light) => string> = {
  1: light => canopy(light) + pump(150, 112, light) + pump(206, 112, light) + car(20, 150, light),
  2: light =>
    `<path d="M150 220 168 96h30l30 124Z" fill="${light.road}"/>${canopy(light)}${arrow('M186 208v-46m-14 12 14-14 14 14')}${car(12, 158, light)}`,
  3: light => canopy(light) + pump(280, 112, light) + car(112, 140, light) + arm,
}

const draw = (scene: string, light: Light) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 220" preserveAspectRatio="xMidYMid slice"><rect width="360" height="220" fill="${light.sky}"/><path d="M0 164h360v56H0Z" fill="${light.ground}"/>${scenes[scene](light)}</svg>`

/**
 * Scene 1 gives fuelDay1 and fuelNight1, the names that the guide in stores.ts lists. A new scene
 * gets its two pictures here without further code.
 */
export const storePhotos = Object.fromEntries(
  Object.keys(scenes).flatMap(scene => [
    [`fuelDay${scene}`, draw(scene, lights.day)],
    [`fuelNight${scene}`, draw(scene, lights.night)],
  ]),
)
