/*
 * Lets the driver enter the plate and choose the car type. The car belongs to the caller, and both
 * inputs report a complete new car instead of changing the one passed in.
 */
import { Card } from '@/components/parts/Card'
import { PlateNumberInput } from '@/components/plate/PlateNumberInput'
import { pxTransform } from '@/platform/device'
import { carTypes } from './carTypes'
import styles from './timed.module.css'

interface Car {
  carCard: string
  carType: string
}

interface CarPanelProps {
  car: Car
  onChange: (car: Car) => void
  onKeyboard: (open: boolean) => void
}

/**
 * Each change spreads the old car first, so a new plate keeps the type and a new type keeps the
 * plate. The wheels are the same for all types, at x 30 and 92, so the bodies in carTypes have to
 * fit them; with centre 42 and radius 9 they reach down to 51 of the 54 units.
 */
export const CarPanel = ({ car, onChange, onKeyboard }: CarPanelProps) => (
  <Card className={styles.car}>
    <h2>确定车牌</h2>
    <PlateNumberInput
      defaultNumber={car.carCard}
      cellStyle={{ width: pxTransform(36) }}
      onSubmit={carCard => onChange({ ...car, carCard })}
      onKeyboard={onKeyboard}
    />
    <h2>选择车型</h2>
    <div className={styles.types}>
      {carTypes.map(({ key, name, body, glass }) => (
        <button
          key={key}
          type="button"
          aria-pressed={key === car.carType}
          onClick={() => onChange({ ...car, carType: key })}
        >
          <svg viewBox="0 0 120 54" aria-hidden>
            <path className={styles.paint} d={body} />
            <path className={styles.pane} d={glass} />
            {[30, 92].map(x => (
              <g key={x}>
                <circle cx={x} cy="42" r="9" fill="#2f333a" />
                <circle cx={x} cy="42" r="4" fill="#cfd5dc" />
              </g>
            ))}
          </svg>
          {name}
        </button>
      ))}
    </div>
  </Card>
)
