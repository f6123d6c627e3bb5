/**
 * Draws a car from the side as bare SVG shapes, so it has to sit inside an svg element. Paint
 * colours the body alone; the windows and wheels come later in the order and therefore lie on top.
 */
export const SideCar = ({ paint = '#ffd000' }) => (
  <>
    <path d="M6 42V33q1-5 10-6l14-2L43 14q3-2 8-2h23q5 0 9 3l12 10 15 3q5 2 5 8v6Z" fill={paint} />
    <path d="M36 25 46 16q1-1 4-1h9v10ZM63 15h11q3 0 6 2l9 8H63Z" fill="#f4fbff" />
    <g fill="#2f333a">
      <circle cx="30" cy="42" r="9" />
      <circle cx="92" cy="42" r="9" />
    </g>
    <g fill="#cfd5dc">
      <circle cx="30" cy="42" r="4" />
      <circle cx="92" cy="42" r="4" />
    </g>
  </>
)
