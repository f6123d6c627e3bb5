export interface Arm {
  /** 100 at the top of the drawing, 0 at its bottom. */
  travel: number
  /** Degrees; 0 points to the left of the drawing, 90 to its top. */
  angle: number
  /** The milliseconds that the drawing takes for the turn to this angle. */
  glide: number
}

const TOP = 100
/** The largest angle at each end of the car. */
const farthest: Record<number, number | undefined> = { 0: 360, [TOP]: 540 }
const SMALL_TURN = 10
const PER_DEGREE = 85

/** The arm turns around the ends of the car, and slides along its sides. */
export function moveArm(last: Arm | undefined, { travel, angle }: Omit<Arm, 'glide'>): Arm {
  const limit = farthest[travel]
  if (limit === undefined || !last?.angle) return { travel, angle, glide: 0 }
  const capped = Math.min(angle, limit)
  const turn = Math.abs(capped - last.angle)
  return { travel, angle: capped, glide: turn > SMALL_TURN ? turn * PER_DEGREE : 0 }
}

/** In degrees clockwise; 0 points to the right. */
export function directionOf({ travel, angle }: Arm) {
  if (farthest[travel] !== undefined) return angle + 180
  return angle === 0 || angle === 360 ? 180 : 0
}
