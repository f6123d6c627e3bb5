/*
 * Pins how gradientColors reduces CSS text to two colours: only the last two stops survive, and
 * text without a gradient gives a transparent pair.
 */
import { expect, test } from 'vitest'
import { gradientColors } from './GradientView'

test.each([
  ['linear-gradient(90deg, #FFD449 0%, #FFE941 100%);', '#FFD449,#FFE941'],
  ['linear-gradient(to bottom,transparent,#fff)', 'transparent,#fff'],
  [
    'linear-gradient(180deg, #000 0%, rgba(0, 0, 0, 0.3) 40%, rgba(0, 0, 0, 0) 100%)',
    'rgba(0, 0, 0, 0.3),rgba(0, 0, 0, 0)',
  ],
  ['#fff', 'transparent,transparent'],
  [undefined, 'transparent,transparent'],
])('%s runs between %s', (text, colors) => {
  // join() yields the same comma-separated text that GradientView gets when it puts the array into
  // its template string.
  expect(gradientColors(text).join()).toBe(colors)
})
