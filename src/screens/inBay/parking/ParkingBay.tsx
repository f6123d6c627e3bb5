/**
 * Draws a wash bay from above, with a yellow frame, a green zone at its front end and a car on
 * top. The bay stays fixed and only the car's group is moved, so one drawing can show both correct
 * and wrong parking.
 */
interface ParkingBayProps {
  /**
   * Offsets are in units of the 150 by 214 view box, not in pixels, so they scale with the
   * picture.
   */
  right?: number
  down?: number
}

export const ParkingBay = ({ right = 0, down = 0 }: ParkingBayProps) => (
  <svg viewBox="0 0 150 214" fill="none" aria-hidden>
    <rect width="150" height="214" rx="10" fill="#dbe5ec" />
    <rect x="22" y="12" width="106" height="190" rx="8" fill="#eaf0f4" stroke="#ffc400" strokeWidth="6" />
    <rect x="28" y="18" width="94" height="40" rx="4" fill="#a6e0bb" />
    <g transform={`translate(${right} ${down})`}>
      <rect x="45" y="38" width="64" height="140" rx="22" fill="#8796a2" opacity=".3" />
      <path d="M40 78h70v8H40Zm0 68h70v8H40Z" fill="#3f4a52" />
      <path
        d="M44 62c0-18 10-28 31-28s31 10 31 28v92c0 14-8 20-31 20s-31-6-31-20Z"
        fill="#fff"
        stroke="#aebbc5"
        strokeWidth="2"
      />
      <path d="M50 88c6-12 44-12 50 0l-5 16H55Zm5 58h40l4 12c-8 5-40 5-48 0Z" fill="#9fbfd3" />
      <path d="M55 108h40v34H55Z" fill="#f0f4f7" />
      <path d="M50 44c2-4 6-6 10-6l-4 9Zm50 0c-2-4-6-6-10-6l4 9Z" fill="#ffe98a" stroke="#d3b84a" />
      <path d="M38 84c-5 0-8 2-8 6h14v-5Zm74 0c5 0 8 2 8 6h-14v-5Z" fill="#e3e9ee" stroke="#aebbc5" />
    </g>
  </svg>
)
