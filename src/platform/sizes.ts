/** How large an element is drawn, with fractions and before any scaling: `offsetWidth` rounds. */
const drawn = (side: 'width' | 'height') => (element?: Element | null) =>
  element ? Number.parseFloat(getComputedStyle(element)[side]) || 0 : 0

export const widthOf = drawn('width')
export const heightOf = drawn('height')
