/*
 * Shows the guide's title above the parking scene and hands the other props on to it. The status
 * role lets screen readers announce a new title, as the drawing is hidden from them.
 */
import type { MACHINE_CODE } from '@/constants/machine'
import { Clauses } from '@/machine/guide/Clauses'
import type { OpenDoors } from '@/machine/state/useDoorWatch'
import { ParkingScene } from './ParkingScene'
import styles from './start.module.css'

interface ParkGuideProps {
  title: string
  isTurned: boolean
  code?: MACHINE_CODE
  doors: OpenDoors
}

export const ParkGuide = ({ title, ...scene }: ParkGuideProps) => (
  <div className={styles.guide} role="status">
    <h2>
      <Clauses text={title} />
    </h2>
    <ParkingScene {...scene} />
  </div>
)
