/*
 * Pictures the bay with the car's plate on it, and under it the limits for cars and a button to
 * correct the plate. The plate and its reading state come from the caller; the badge shows a
 * skeleton, the plate or a fallback text.
 */
import { IconArrowAutofitHeight, IconArrowAutofitWidth, IconDroplets, IconScan } from '@tabler/icons-react'
import { Skeleton } from '@/components/skeleton/Skeleton'
import picture from '../shared/bay.svg'
import styles from './machine.module.css'

const limits = [
  { Icon: IconArrowAutofitWidth, text: '限长5.5米' },
  { Icon: IconArrowAutofitHeight, text: '限高2米' },
  { Icon: IconDroplets, text: '小心地滑' },
]

/**
 * A plate of 8 characters gets the green look and a usual one of 7 the blue.
 */
const NEW_ENERGY_LENGTH = 8

interface MachineCardProps {
  plate: string
  isReading: boolean
  onCalibrate: () => void
}

export function MachineCard({ plate, isReading, onCalibrate }: MachineCardProps) {
  return (
    <section className={styles.machine}>
      <div className={styles.bay}>
        <img src={picture} alt="" />
        <PlateBadge plate={plate} isReading={isReading} />
      </div>
      <div className={styles.limits}>
        {limits.map(({ Icon, text }) => (
          <span key={text}>
            <Icon stroke={1.8} aria-hidden />
            {text}
          </span>
        ))}
        <button type="button" onClick={onCalibrate}>
          <IconScan stroke={1.8} aria-hidden />
          校准车牌
        </button>
      </div>
    </section>
  )
}

function PlateBadge({ plate, isReading }: Omit<MachineCardProps, 'onCalibrate'>) {
  // A plate that is already known stays visible during a new reading.
  if (!plate && isReading)
    return (
      <span className={styles.plate} role="img" aria-label="识别中">
        <Skeleton />
      </span>
    )
  const look = plate.length === NEW_ENERGY_LENGTH ? styles.green : styles.blue
  // The key makes React build a new element when the plate changes. An empty plate takes the
  // unknown look, whatever was picked above.
  return (
    <span key={plate} className={`${styles.plate} ${plate ? look : styles.unknown}`}>
      {plate || '非年卡车牌'}
    </span>
  )
}
