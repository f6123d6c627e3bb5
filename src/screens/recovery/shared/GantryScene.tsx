/*
 * Draws a side-on washing scene: floor, marker, car and a gantry with a coloured lamp. The gantry
 * prop steers three things together: the CSS class on the gantry group, the lamp colour and
 * whether the arrows appear. The whole picture is hidden from assistive technology, so the page
 * around it has to say the state in words.
 */
import { SideCar } from '@/components/pictures/SideCar'
import styles from './gantryScene.module.css'

interface GantrySceneProps {
  /**
   * Each value doubles as a class name in the CSS module, so a new state needs a class of the same
   * name there.
   */
  gantry: 'stopped' | 'moving' | 'home'
}

/**
 * The gantry's shapes are drawn around x = 0, from -24 to 24, so its place along the floor has to
 * come from the state's class.
 */
export const GantryScene = ({ gantry }: GantrySceneProps) => (
  <svg className={styles.scene} viewBox="0 0 375 170" preserveAspectRatio="xMidYMid slice" aria-hidden>
    <path fill="#e6f3fc" d="M0 0h375v170H0z" />
    <path d="M0 136h375v34H0Z" fill="#cfe0ec" />
    <path d="M0 136h375v4H0Z" fill="#9db4c3" />
    <path d="M300 142h46v5h-46Z" fill="#f2c832" />
    <g transform="translate(52 60) scale(1.75)">
      <SideCar />
    </g>
    <g className={styles[gantry]}>
      <path d="M-24 22a8 8 0 0 1 8-8h32a8 8 0 0 1 8 8v12h-48Z" fill="#fff" stroke="#aebbc5" strokeWidth="1.5" />
      <path d="M-20 34h40v102h-40Z" fill="#fff" fillOpacity=".72" stroke="#aebbc5" strokeWidth="1.5" />
      <rect x="-9" y="40" width="18" height="90" rx="8" fill="#3f92dd" />
      <path d="M-9 54 9 46M-9 72 9 64M-9 90 9 82M-9 108 9 100M-8 124 9 117" stroke="#9fd0f6" strokeWidth="3" />
      <circle cx="0" cy="24" r="5" fill={gantry === 'stopped' ? '#e5533d' : '#39b36b'} />
    </g>
    {gantry === 'moving' && (
      <g className={styles.arrows} fill="none" stroke="#1c64c8" strokeWidth="5" strokeLinecap="round">
        <path d="m254 78 9 9-9 9" />
        <path d="m270 78 9 9-9 9" />
        <path d="m286 78 9 9-9 9" />
      </g>
    )}
  </svg>
)
