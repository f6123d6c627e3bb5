/*
 * Draws the car from above with its washable areas, and the washing arm over it when its state is
 * known. The areas act as toggle buttons that report their number through onTouch. The choice
 * itself is kept by the owner.
 */
import { CarTop } from '@/machine/car/CarTop'
import { washAreas } from './areas'
import { type Arm, directionOf } from './arm'
import styles from './washCanvas.module.css'

interface WashCanvasProps {
  /** The car stands the other way round. */
  isTurned: boolean
  chosen: number[]
  /**
   * Without it, the car is drawn with no arm.
   */
  arm?: Arm
  onTouch: (area: number) => void
}

/** Units of the drawing for each percent of the arm's travel along the car. */
const STEP = 1.5

function ArmShape({ arm }: { arm: Arm }) {
  // Travel runs against the drawing's y axis: 100 percent gives y 107 near the top, 50 gives 182
  // and 0 gives 257. The nozzle is drawn pointing right, and the inner group turns it over
  // arm.glide milliseconds.
  const y = 107 + (100 - arm.travel) * STEP
  return (
    <g className={styles.arm}>
      <rect x="102" y="16" width="10" height="333" rx="5" fill="#7f919e" opacity=".55" />
      <g style={{ transform: `translate(106px, ${y}px)` }} className={styles.nozzle}>
        <g style={{ transform: `rotate(${directionOf(arm)}deg)`, transition: `transform ${arm.glide}ms linear` }}>
          <rect y="-7" width="98" height="14" rx="7" fill="#4d5a64" />
          <path d="M92-12h12v24H92Z" fill="#49a9ee" />
        </g>
        <circle r="17" fill="#3f4a52" stroke="#fff" strokeWidth="3" />
        <circle r="6" fill="#fce032" />
      </g>
    </g>
  )
}

/**
 * The car is turned about its own middle, so its point (91, 166.5) lands on (106, 183) either way
 * round. The areas take isTurned themselves. An SVG path has no key handling of its own, hence the
 * one for Enter and the space bar.
 */
export const WashCanvas = ({ isTurned, chosen, arm, onTouch }: WashCanvasProps) => (
  <section aria-label="选择冲洗区域" className={styles.canvas}>
    <svg viewBox="0 0 214 366">
      <title>从上方看的车</title>
      <CarTop transform={`translate(106 183) scale(1.16 1.02) rotate(${isTurned ? 180 : 0}) translate(-91 -166.5)`} />
      {washAreas(isTurned).map(({ area, shape, name }) => (
        // biome-ignore lint/a11y/useSemanticElements: a button can't have the shape of a part of the car
        <path
          key={area}
          d={shape}
          role="button"
          tabIndex={0}
          aria-label={name}
          aria-pressed={chosen.includes(area)}
          onClick={() => onTouch(area)}
          onKeyDown={({ key }) => (key === 'Enter' || key === ' ') && onTouch(area)}
        />
      ))}
      {arm && <ArmShape arm={arm} />}
    </svg>
  </section>
)
