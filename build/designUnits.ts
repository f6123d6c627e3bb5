import type { Plugin } from 'postcss'

const DESIGN_WIDTH = 375
// A length behind "*" belongs to calc(430 * 1px): it must not scale.
const length = /(?<![\w.#-]|\*\s*)(-?\d*\.?\d+)px\b/g

/** Turns the drawing's px into a share of the phone column's width. */
export const designUnits = (): Plugin => ({
  postcssPlugin: 'design-units',
  Declaration(declaration) {
    if (!declaration.value.includes('px')) return
    declaration.value = declaration.value.replace(length, (whole, units: string) =>
      Number(units) === 0 ? whole : `${+((Number(units) / DESIGN_WIDTH) * 100).toFixed(4)}cqw`,
    )
  },
})
