/*
 * Reduces a CSS gradient to its last two colours and paints them from top to bottom, whatever
 * direction the text gave.
 */
import type { HTMLAttributes } from 'react'

/** The operator gives gradients as CSS, such as "linear-gradient(90deg, #FFF 0%, #F5F6F8 100%)". */
export function gradientColors(text = '') {
  const [, inside] = text.match(/linear-gradient\((.*)\)/s) ?? []
  if (!inside) return ['transparent', 'transparent']
  // Commas inside rgba() don't split, because a ")" follows them before any "(". Then the position
  // goes: "#FFF 0%" becomes "#FFF".
  const parts = inside.split(/,(?![^(]*\))/).map(part => part.trim().replace(/\s+[\d.]+(%|px)$/, ''))
  return parts.slice(-2)
}

interface GradientViewProps extends HTMLAttributes<HTMLDivElement> {
  color?: string
}

export const GradientView = ({ color, style, ...rest }: GradientViewProps) => (
  <div {...rest} style={{ backgroundImage: `linear-gradient(${gradientColors(color)})`, ...style }} />
)
