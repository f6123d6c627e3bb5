/*
 * Draws the car, the pump and a robot arm whose pose follows the step of the refuelling. The step
 * picks a pair of angles, tells whether the arm holds the nozzle, and switches the drops of fuel
 * on. The drawing is hidden from screen readers, so it must not be the only place that tells the
 * step.
 */
import type { CSSProperties } from 'react'
import styles from './robotScene.module.css'

/**
 * Indexed by step, 0 to 5, in degrees. The elbow's group lies inside the shoulder's, so the angles
 * add up: at step 2 the forearm is turned by 14 + 44 = 58 degrees.
 */
const poses: [shoulder: number, elbow: number][] = [
  [0, 0],
  [-52, -28],
  [14, 44],
  [-52, -28],
  [14, 44],
  [-52, -28],
]

const REFUELLING = 3
/**
 * Same index as poses, so both must change together. The arm holds the nozzle from step 2 to step
 * 4.
 */
const holdsNozzle = [false, false, true, true, true, false]

export const RobotScene = ({ step }: { step: number }) => {
  // A step without a pose gets the upright arm, because taking undefined apart would throw.
  const [shoulder, elbow] = poses[step] ?? [0, 0]
  const turn = (degrees: number): CSSProperties => ({ transform: `rotate(${degrees}deg)` })
  // Later shapes cover earlier ones, so the yellow joints come after the limbs whose ends they
  // hide. The small circle on the car's side is dark from step 1 to 4 and yellow otherwise.
  return (
    <svg className={styles.scene} viewBox="0 24 375 211" preserveAspectRatio="xMidYMid slice" aria-hidden>
      <path d="M0 0h375v160H0Z" fill="#dcebf4" />
      <path d="M0 150h375v90H0Z" fill="#b9c6cf" />
      <path d="M20 26h335v12H20Z" fill="#2a7de1" />
      <path d="M60 38h8v112h-8Zm248 0h8v112h-8Z" fill="#f4f8fa" />
      <g transform="translate(14 74)">
        <path d="M6 78V56q1-9 16-11l26-4 24-25q6-6 18-6h44q14 0 24 7l22 17q22 2 24 16l2 28Z" fill="#f2c832" />
        <path d="M62 42 82 21q3-3 9-3h18v24Zm54-24h18q10 0 16 5l20 19h-54Z" fill="#f4fbff" />
        <circle cx="188" cy="52" r="8" fill={step > 0 && step < 5 ? '#2f333a' : '#d9ad16'} />
        <g fill="#2f333a">
          <circle cx="52" cy="78" r="17" />
          <circle cx="162" cy="78" r="17" />
        </g>
        <g fill="#cfd5dc">
          <circle cx="52" cy="78" r="8" />
          <circle cx="162" cy="78" r="8" />
        </g>
      </g>
      <rect x="322" y="84" width="40" height="72" rx="5" fill="#2a7de1" />
      <rect x="329" y="92" width="26" height="18" rx="2" fill="#f4fbff" />
      <path d="M276 156v-26h26v26Z" fill="#56616d" />
      <g className={styles.joint} style={turn(shoulder)}>
        <path d="M289 130V84" stroke="#3f92dd" strokeWidth="15" strokeLinecap="round" />
        <g className={styles.elbow} style={turn(elbow)}>
          <path d="M289 84V50" stroke="#5aa6ea" strokeWidth="11" strokeLinecap="round" />
          {holdsNozzle[step] ? (
            <path d="M289 46V30m-5 0h10" stroke="#c24b00" strokeWidth="6" strokeLinecap="round" />
          ) : (
            <path d="M281 42v-8m16 8v-8" stroke="#2f333a" strokeWidth="5" strokeLinecap="round" />
          )}
        </g>
        <circle cx="289" cy="84" r="9" fill="#fce032" />
      </g>
      <circle cx="289" cy="130" r="11" fill="#fce032" />
      {step === REFUELLING && (
        <g fill="#c24b00" className={styles.drops}>
          <circle cx="216" cy="126" r="3.500" />
          <circle cx="205" cy="126" r="3.500" />
          <circle cx="194" cy="126" r="3.500" />
        </g>
      )}
    </svg>
  )
}
