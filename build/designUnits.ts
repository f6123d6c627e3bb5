import type { Plugin } from 'postcss'

const DESIGN_WIDTH = 375
// `calc(430 * 1px)` is how a style sheet writes a length that must not scale.
const length = /(?<![\w.#-]|\*\s*)(-?\d*\.?\d+)px\b/g

/** Style sheets are written in px of a 375 px wide drawing; the app's column can be wider or narrower. */
export const designUnits = (): Plugin => ({
  postcssPlugin: 'design-units',
  Declaration(declaration) {
    if (!declaration.value.includes('px')) return
    declaration.value = declaration.value.replace(length, (whole, units: string) =>
      Number(units) === 0 ? whole : `${+((Number(units) / DESIGN_WIDTH) * 100).toFixed(4)}cqw`,
    )
  },
})
