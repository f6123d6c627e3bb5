import type { MACHINE_CODE } from '@/constants/machine'
import type { OpenDoors } from '@/machine/useDoorWatch'
import { ParkingScene } from './ParkingScene'
import styles from './start.module.css'

interface ParkGuideProps {
  title?: string
  statusTitle?: string
  isTurned: boolean
  code?: MACHINE_CODE
  doors: OpenDoors
}

/** Guides the car to its place: a headline with a picture, or what the machine says instead. */
export const ParkGuide = ({ title, statusTitle, ...scene }: ParkGuideProps) => (
  <div className={styles.guide} role="status">
    <h2>{title && <span>{title}</span>}</h2>
    <ParkingScene {...scene} />
    <p>{!title && statusTitle && <span>{statusTitle}</span>}</p>
  </div>
)
