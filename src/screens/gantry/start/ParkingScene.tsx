/*
 * Draws the bay from above with the car in it. The machine's code and the doors together decide
 * between arrows for a direction, red open doors and a green outline for a parked car. The car and
 * its doors share one group that turns by 180° around the middle of the outline, so a left door
 * stays on the car's left in a turned bay.
 */
import { MACHINE_CODE as Code } from '@/constants/machine'
import { WayArrows } from '@/machine/guide/WayArrows'
import { OpenDoors } from '@/machine/state/useDoorWatch'
import styles from './parkingScene.module.css'

interface ParkingSceneProps {
  /** In this bay, the back of the car points to the machine. */
  isTurned: boolean
  code?: Code
  doors: OpenDoors
}

/**
 * The picture follows this table and not the names of the codes: `CODE_FORWORD` goes with a title
 * that asks the driver to reverse. A code without an entry shows no arrows.
 */
const ways: Partial<Record<Code, string>> = {
  [Code.CODE_CONTINUE]: styles.forward,
  [Code.CODE_FORWORD]: styles.back,
}

/**
 * `both` has to count for either side, or two open doors would show none.
 */
const isOpen = (doors: OpenDoors, side: OpenDoors) => doors === side || doors === OpenDoors.both

export function ParkingScene({ isTurned, code, doors }: ParkingSceneProps) {
  // An open door comes before a direction: with `CODE_CONTINUE` and the left door open, the arrows
  // stay away until the door is closed.
  const way = code === undefined || doors !== OpenDoors.none ? undefined : ways[code]
  // The same condition makes `guideView` report a ready car, as long as the account isn't frozen.
  const isParked = code === Code.CODE_STOP && doors === OpenDoors.none
  return (
    <svg className={styles.scene} viewBox="0 0 300 330" aria-hidden>
      <rect x="10" width="280" height="330" rx="16" fill="#dfe9f0" />
      <path d="M58 24v282M242 24v282" stroke="#f2c832" strokeWidth="7" strokeLinecap="round" />
      <path d="M22 34h256" stroke="#b9c8d3" strokeWidth="20" strokeLinecap="round" />
      <path d="M34 34h232" stroke="#3f92dd" strokeWidth="9" strokeLinecap="round" strokeDasharray="16 8" />
      <rect
        x="84"
        y="66"
        width="132"
        height="232"
        rx="34"
        fill={isParked ? '#d9f2e1' : 'none'}
        stroke={isParked ? '#0b8043' : '#8fa5b4'}
        strokeWidth="2.5"
        strokeDasharray={isParked ? undefined : '9 7'}
      />
      <g className={way}>
        <g transform={isTurned ? 'rotate(180 150 182)' : undefined}>
          {isOpen(doors, OpenDoors.left) && <Door side={-1} />}
          {isOpen(doors, OpenDoors.right) && <Door side={1} />}
          <path
            d="M104 116c0-22 8-38 24-41 14-3 30-3 44 0 16 3 24 19 24 41v138c0 20-8 31-24 33-14 2-30 2-44 0-16-2-24-13-24-33Z"
            fill="#ffd000"
            stroke="#d9b100"
            strokeWidth="1.5"
          />
          <path d="M114 142c22-9 50-9 72 0l-7 25c-19-5-39-5-58 0Z" fill="#f4fbff" />
          <path d="M118 248c20 6 44 6 64 0l-5-18c-17 3-37 3-54 0Z" fill="#f4fbff" />
          <path d="M110 152v84l7-8v-58Zm80 0v84l-7-8v-58Z" fill="#f4fbff" />
          <path d="M110 92c4-6 9-9 15-10l-4 12Zm80 0c-4-6-9-9-15-10l4 12Z" fill="#fff" />
        </g>
      </g>
      {way && <WayArrows way={way === styles.back ? 'back' : 'ahead'} transform="translate(134 164)" />}
    </svg>
  )
}

/**
 * The path is the right door. For the left one the matrix turns x into 300 - x, so the edge at 196
 * lands at 104, the other side of the car's body.
 */
const Door = ({ side }: { side: 1 | -1 }) => (
  <path
    d="m196 160 40 26-5 9-35-12Z"
    transform={side === 1 ? undefined : 'matrix(-1 0 0 1 300 0)'}
    fill="#e5533d"
    stroke="#b3261b"
    strokeWidth="1.5"
  />
)
