/*
 * Draws the logo as inline SVG, a car with three strokes above it beside the name; `currentColor`
 * lets it follow the surrounding text colour.
 */
import styles from './customLogo.module.css'

export const CustomLogo = () => (
  <svg className={styles.logo} viewBox="0 0 118 38" role="img" aria-label="Vandrel洗车">
    <path
      d="M3 25c0-2 1-3 3-3.500l4-7.500q1-2 4-2h11q3 0 4 2l4 7.500c2 .5 3 1.500 3 3.500v6h-4v-3H7v3H3Z"
      fill="currentColor"
    />
    <path d="M12.500 9V5M19.500 8V3M26.500 9V5" stroke="currentColor" strokeWidth="2.500" strokeLinecap="round" />
    <text x="44" y="26" fontSize="17" fontWeight="700" fill="currentColor">
      Vandrel
    </text>
  </svg>
)
