/**
 * Shifts positions between the coordinate systems of Chinese maps and measures distances on the
 * earth's ellipsoid. Coordinates may come as text or numbers; what can't be parsed becomes NaN and
 * ends as a NaN result instead of an exception. gcj_encrypt adds the offset that delta works out
 * for the place, while gaoDeToBaidu starts from a GCJ-02 position, so a satellite position has to
 * go through gcj_encrypt first.
 */
type Degrees = number | string | undefined

const { PI, abs, atan, atan2, cos, sin, sqrt } = Math

const toNumber = (degrees: Degrees) => Number.parseFloat(String(degrees))
const toRadians = (degrees: Degrees) => (toNumber(degrees) * PI) / 180

const GCJ_AXIS = 6378245
const GCJ_ECCENTRICITY_SQUARED = 0.006693421622965943

const WGS_AXIS = 6378137
const WGS_FLATTENING = 1 / 298.257

const BAIDU_PI = (PI * 3000) / 180

const ripple = (x: number) => ((20 * sin(6 * x * PI) + 20 * sin(2 * x * PI)) * 2) / 3

const waves = (at: number, long: number, longest: number) =>
  ((20 * sin(at * PI) + 40 * sin((at / 3) * PI) + long * sin((at / 12) * PI) + longest * sin((at / 30) * PI)) * 2) / 3

/**
 * The offset to the north in metres. x and y are degrees east of 105° and north of 35°.
 */
const transformLat = (x: number, y: number) =>
  -100 + 2 * x + 3 * y + 0.2 * y * y + 0.1 * x * y + 0.2 * sqrt(abs(x)) + ripple(x) + waves(y, 160, 320)

const transformLon = (x: number, y: number) =>
  300 + x + 2 * y + 0.1 * x * x + 0.1 * x * y + 0.1 * sqrt(abs(x)) + ripple(x) + waves(x, 150, 300)

/**
 * A plain box, not the border: places in neighbouring countries that lie inside it are shifted
 * too.
 */
const outOfChina = (latitude: number, longitude: number) =>
  longitude < 72.004 || longitude > 137.8347 || latitude < 0.8293 || latitude > 55.8271

function delta(latitude: number, longitude: number) {
  const [x, y] = [longitude - 105, latitude - 35]
  const phi = toRadians(latitude)
  const magic = 1 - GCJ_ECCENTRICITY_SQUARED * sin(phi) ** 2
  // The radii of curvature turn metres into degrees. The one for longitude shrinks with cos(phi),
  // so the same metres make more degrees further north.
  const meridian = (GCJ_AXIS * (1 - GCJ_ECCENTRICITY_SQUARED)) / (magic * sqrt(magic))
  const parallel = (GCJ_AXIS / sqrt(magic)) * cos(phi)
  return {
    latitude: (transformLat(x, y) * 180) / (meridian * PI),
    longitude: (transformLon(x, y) * 180) / (parallel * PI),
  }
}

export const GPS = {
  outOfChina,

  /** From WGS-84, which phones measure, to GCJ-02, which all maps in China use. */
  gcj_encrypt(lat: Degrees, lng: Degrees) {
    const [latitude, longitude] = [toNumber(lat), toNumber(lng)]
    if (outOfChina(latitude, longitude)) return { latitude, longitude }
    const shift = delta(latitude, longitude)
    return { latitude: latitude + shift.latitude, longitude: longitude + shift.longitude }
  },

  /** From GCJ-02 to BD-09, which only Baidu's map uses. */
  gaoDeToBaidu(latitude: Degrees, longitude: Degrees) {
    const [x, y] = [toNumber(longitude), toNumber(latitude)]
    // Takes the point as radius and angle round the origin, bends both a little, then adds fixed
    // offsets on the way back to degrees.
    const radius = sqrt(x * x + y * y) + 0.00002 * sin(y * BAIDU_PI)
    const theta = atan2(y, x) + 0.000003 * cos(x * BAIDU_PI)
    return { bd_lat: radius * sin(theta) + 0.006, bd_lng: radius * cos(theta) + 0.0065 }
  },
}

/** In metres. */
export function getFlatternDistance(lat1: Degrees, lng1: Degrees, lat2: Degrees, lng2: Degrees) {
  const sg = sin((toRadians(lat1) - toRadians(lat2)) / 2) ** 2
  const sl = sin((toRadians(lng1) - toRadians(lng2)) / 2) ** 2
  const sf = sin((toRadians(lat1) + toRadians(lat2)) / 2) ** 2

  const s = sg * (1 - sl) + (1 - sf) * sl
  const c = (1 - sg) * (1 - sl) + sf * sl
  // For equal points w would be 0, and the division by it would give NaN.
  if (s === 0) return 0

  const w = atan(sqrt(s / c))
  const r = sqrt(s * c) / w
  const h1 = (3 * r - 1) / (2 * c)
  const h2 = (3 * r + 1) / (2 * s)
  // 2 * w * WGS_AXIS is the distance on a sphere; the bracket corrects it for the flattening.
  return 2 * w * WGS_AXIS * (1 + WGS_FLATTENING * (h1 * sf * (1 - sg) - h2 * (1 - sf) * sg))
}
