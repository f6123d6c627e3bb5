import styles from './wayArrows.module.css'

export type Way = 'ahead' | 'back' | 'left' | 'right'

/** Three arrows, one after the other, that show which way a car still has to go; on a field of 32 by 60. */
export const WayArrows = ({ way, transform }: { way: Way; transform?: string }) => (
  <g transform={transform}>
    <g className={`${styles.arrows} ${styles[way]}`} fill="none" stroke="#1c64c8" strokeWidth="6" strokeLinecap="round">
      {[0, 1, 2].map(index => (
        <path key={index} d="m4 52 12-12 12 12" />
      ))}
    </g>
  </g>
)
