/*
 * Draws the lane from above, with the island on the right and the car moved or turned to match
 * parking. The frame is dashed yellow until the car is parked, then solid green, and it disappears
 * during service. Everything follows from the one prop.
 */
import { CarTop } from '@/machine/car/CarTop'
import styles from './lanePicture.module.css'
import type { Parking } from './laneView'

/**
 * A parking without an entry leaves the car straight in the frame. The names tell where the car
 * stands, not where it should go: 'forward' is drawn 40 units higher, and its hint asks the driver
 * to back up.
 */
const places: Partial<Record<Parking, string>> = {
  carReverse: 'rotate(180deg)',
  askewLeft: 'rotate(-25deg)',
  askewRight: 'rotate(25deg)',
  forward: 'translateY(-40px)',
  backward: 'translateY(40px)',
  deviateLeft: 'translateX(-42px)',
  deviateRight: 'translateX(28px)',
}

export function LanePicture({ parking }: { parking: Parking }) {
  const isRight = parking === 'parked'
  return (
    <svg className={styles.lane} viewBox="0 0 338 324" role="img" aria-label="车辆在加油位中的位置">
      <rect x="62" width="190" height="324" fill="#c3ccd3" />
      <path d="M62 0v324M252 0v324" stroke="#fff" strokeWidth="4" strokeDasharray="16 12" />
      <g>
        <rect x="268" y="36" width="52" height="252" rx="10" fill="#e9eef1" stroke="#b4bfc7" strokeWidth="2" />
        <rect x="278" y="56" width="32" height="54" rx="5" fill="#2a7de1" />
        <rect x="284" y="64" width="20" height="14" rx="2" fill="#e8f3ff" />
        <circle cx="294" cy="196" r="15" fill="#56616d" />
        <path d="M294 196 276 182" stroke="#3f92dd" strokeWidth="9" strokeLinecap="round" />
        <circle cx="294" cy="196" r="6" fill="#fce032" />
      </g>
      <rect
        x="84"
        y="20"
        width="146"
        height="284"
        rx="12"
        fill={isRight ? '#c9ecd6' : 'none'}
        stroke={isRight ? '#0b8043' : '#f5b400'}
        strokeWidth="5"
        strokeDasharray={isRight ? undefined : '14 8'}
        className={styles.frame}
        opacity={parking === 'inService' ? 0 : 1}
      />
      <g className={styles.car} style={{ transform: places[parking], opacity: hasCar(parking) ? 1 : 0.35 }}>
        <CarTop transform="translate(98 30) scale(.65 .792)" />
      </g>
      {parking === 'carReverse' && (
        <path
          d="M40 250V110a30 30 0 0 1 30-30M40 250l-14-18M40 250l14-18"
          fill="none"
          stroke="#c24b00"
          strokeWidth="8"
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </svg>
  )
}

/**
 * Without a car the drawing is faded to 0.35 and not removed, so the driver still sees where to
 * stop.
 */
const hasCar = (parking: Parking) => parking !== 'nocar' && parking !== 'pleasePark'
