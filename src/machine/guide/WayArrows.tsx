/*
 * Draws three equal arrowheads whose class depends on the way. The transform sits on a group of
 * its own, where a CSS transform on the inner group can't replace it.
 */
import styles from './wayArrows.module.css'

export type Way = 'ahead' | 'back' | 'left' | 'right'

/** 32 wide and 60 high. */
export const WayArrows = ({ way, transform }: { way: Way; transform?: string }) => (
  <g transform={transform}>
    <g className={`${styles.arrows} ${styles[way]}`} fill="none" stroke="#1c64c8" strokeWidth="6" strokeLinecap="round">
      {[0, 1, 2].map(index => (
        <path key={index} d="m4 52 12-12 12 12" />
      ))}
    </g>
  </g>
)
