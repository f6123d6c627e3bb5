/** With fractions and before any scaling; `offsetWidth` would be rounded. */
const drawn = (side: 'width' | 'height') => (element?: Element | null) =>
  element ? Number.parseFloat(getComputedStyle(element)[side]) || 0 : 0

export const widthOf = drawn('width')
export const heightOf = drawn('height')
