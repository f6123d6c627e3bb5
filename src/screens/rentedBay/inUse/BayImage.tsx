/*
 * Draws the bay in use as one SVG picture, with wall and floor, the machine and a car in front of
 * it. Washing changes no shape here; it only adds a class for the stylesheet.
 */
import styles from './bayImage.module.css'

interface BayImageProps {
  /** Bays of the second generation have an arch instead of an arm. */
  isArch: boolean
  isWashing: boolean
}

/**
 * The coordinates are those of the 335 by 228 picture. The wheels reach from 90 to 245, so their
 * middle is 167.5, the middle of the picture.
 */
const Car = () => (
  <g strokeLinejoin="round">
    <ellipse cx="167" cy="206" rx="92" ry="7" fill="#5d6b75" opacity=".22" />
    <path
      d="M90 184h22v17a6 6 0 0 1-6 6H96a6 6 0 0 1-6-6Zm133 0h22v17a6 6 0 0 1-6 6h-10a6 6 0 0 1-6-6Z"
      fill="#3f4a52"
    />
    <path
      d="M105 146l16-32c2-4 6-6 11-6h71c5 0 9 2 11 6l16 32c10 2 18 7 18 17v24c0 6-4 10-10 10H97c-6 0-10-4-10-10v-24c0-10 8-15 18-17Z"
      fill="#fff"
      stroke="#aebbc5"
      strokeWidth="1.8"
    />
    <path d="M115 144l13-25c2-3 4-4 7-4h65c3 0 5 1 7 4l13 25c-35-4-70-4-105 0Z" fill="#b9d3e2" />
    <path
      d="M95 161c8-2 20 0 26 6-7 4-20 4-26 0Zm145 0c-8-2-20 0-26 6 7 4 20 4 26 0Z"
      fill="#ffe98a"
      stroke="#d3b84a"
    />
    <path d="M133 162h69l-4 8h-61Z" fill="#7e8d98" />
  </g>
)

/**
 * The rail stays outside the group, so a style on the arm class moves carriage, head and water
 * together and leaves the rail in place.
 */
const Arm = () => (
  <>
    <path d="M40 34h255v9H40z" fill="#fff" stroke="#c5d1da" />
    <g className={styles.arm}>
      <path d="M150 43h34l-5 10h-24Z" fill="#7f919e" />
      <path d="M164 53h6v22h-6Z" fill="#8da0ae" />
      <path d="M154 74h26v9h-26Z" fill="#4d5a64" />
      <path
        className={styles.water}
        d="M158 86l-16 40m20-40-6 44m11-44v44m5-44 6 44m-2-44 16 40"
        fill="none"
        stroke="#49a9ee"
        strokeWidth="2.500"
        strokeLinecap="round"
        strokeDasharray="7 6"
      />
    </g>
  </>
)

/**
 * One closed outline that runs up the outside and back along the inside. Each leg is 20 wide, from
 * 50 to 70 and from 265 to 285, which leaves the car's width free between them.
 */
const Arch = () => (
  <path
    d="M50 206V66a26 26 0 0 1 26-26h183a26 26 0 0 1 26 26v140h-20V72a12 12 0 0 0-12-12H82a12 12 0 0 0-12 12v134Z"
    fill="#fff"
    stroke="#c5d1da"
    strokeWidth="1.500"
  />
)

/**
 * SVG paints in document order, so the car must stay last to appear in front of the machine. The
 * picture is hidden from screen readers.
 */
export const BayImage = ({ isArch, isWashing }: BayImageProps) => (
  <svg viewBox="0 0 335 228" className={`${styles.bay} ${isWashing ? styles.washing : ''}`} aria-hidden>
    <path d="M0 10A10 10 0 0 1 10 0h315a10 10 0 0 1 10 10v150H0Z" fill="#e4eef5" />
    <path d="M0 160h335v58a10 10 0 0 1-10 10H10a10 10 0 0 1-10-10Z" fill="#d2dbe1" />
    <path d="M78 160 40 228h14l38-68Zm179 0 38 68h-14l-38-68Z" fill="#ffc400" />
    {isArch ? <Arch /> : <Arm />}
    <Car />
  </svg>
)
