/*
 * Checks on a small sheet which rules and keyframes survive for a given page.
 */
import { expect, it } from 'vitest'
import { stylesFor } from './outlineStyles'

it('keeps what the page draws, and the steps of what moves on it', () => {
  const styles = `:root{--a:1}.on{animation:turn 1s}.on b,.off{top:0}.on .off{top:1px}.off{animation:fade 1s}.late{top:2px}
@keyframes turn{to{rotate:1turn}}@keyframes fade{to{opacity:0}}@media print{.off{left:0}}`
  // `late` stands only in a script and still counts; `off` appears nowhere, so `fade` goes with
  // its rule.
  const kept = stylesFor('<div class="on big"><b>1</b></div><script>add("late")</script>', styles).replace(/\s+/g, ' ')
  expect(kept).toBe(
    ':root{--a:1}.on{animation:turn 1s}.on b,.off{top:0}.late{top:2px} @keyframes turn{to{rotate:1turn}}',
  )
})
