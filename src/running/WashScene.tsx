/*
 * Draws a car being washed, with bubbles and a brush, or a finished one with sparkles in their
 * place once `done` is true.
 */
import { SideCar } from '@/components/pictures/SideCar'
import styles from './washScene.module.css'

/**
 * Horizontal positions, which also serve as React keys and so must differ from each other.
 */
const bubbles = [20, 36, 52, 70, 88, 104]

/**
 * Height and size repeat every three bubbles: index 4 gives a centre at 23 and a radius of 5. Its
 * delay of -1480ms is negative, so the animation starts at once, already partway through.
 */
export const WashScene = ({ done }: { done: boolean }) => (
  <svg className={`${styles.scene} ${done ? styles.done : ''}`} viewBox="0 0 160 84" aria-hidden>
    <rect width="160" height="84" fill="#e6f3fc" />
    <path d="M0 68h160v16H0Z" fill="#cfe0ec" />
    <g transform="translate(20 22)">
      <SideCar paint={done ? '#ffd000' : '#f2c832'} />
      {!done &&
        bubbles.map((x, index) => (
          <circle
            key={x}
            className={styles.bubble}
            style={{ animationDelay: `${index * -370}ms` }}
            cx={x}
            cy={30 - (index % 3) * 7}
            r={4 + (index % 3)}
          />
        ))}
    </g>
    {done ? (
      <g className={styles.shine} fill="#fff">
        <path d="M52 18l3 8 8 3-8 3-3 8-3-8-8-3 8-3Z" />
        <path d="M118 22l2 6 6 2-6 2-2 6-2-6-6-2 6-2Z" />
        <path d="M92 10l2 5 5 2-5 2-2 5-2-5-5-2 5-2Z" />
      </g>
    ) : (
      <g className={styles.brush}>
        <path d="M-3 0h6v20h-6Z" fill="#56616d" />
        <rect x="-11" y="18" width="22" height="50" rx="9" fill="#3f92dd" />
        <path d="M-11 28 11 20M-11 40 11 32M-11 52 11 44M-9 63 11 56" stroke="#9fd0f6" strokeWidth="3" />
      </g>
    )}
  </svg>
)
