type Tap = Pick<PointerEvent, 'clientX' | 'clientY' | 'timeStamp'>

/** In milliseconds, and in pixels: a tap that follows another one so soon and so near may have been meant for the same button. */
const SOON = 700
const NEAR = 40

const SAID = ['aria-label', 'aria-pressed', 'aria-checked']
const BUTTONS = ':is(button, input, label, [role])'
/** Nothing holds up what stops a machine, and quick taps on these are meant. */
const MEANT = '[data-every-tap], [aria-label="返回"]'
/** What a button says, and whether it is chosen: a second tap doesn't take back what the first one has chosen. */
const wordsOf = (button: Element) => [button.textContent, ...SAID.map(name => button.getAttribute(name))].join()

let last: Tap | undefined
let isAgain = false
/** With their texts: what could be tapped before the first of the quick taps. */
let known = new Map<Element, string>()

const isNear = (tap: Tap, { clientX, clientY, timeStamp }: Tap) =>
  tap.timeStamp - timeStamp < SOON && Math.hypot(tap.clientX - clientX, tap.clientY - clientY) < NEAR

export function noteTap(tap: Tap) {
  isAgain = !!last && isNear(tap, last)
  last = tap
  if (isAgain) return
  const buttons = document.querySelectorAll(`${BUTTONS}:not(:disabled, [inert], [inert] *)`)
  known = new Map(Array.from(buttons, button => [button, wordsOf(button)]))
}

function dropTap(click: MouseEvent) {
  const button = (click.target as Element).closest(BUTTONS)
  // keys and screen readers also click, without a `detail`
  if (!isAgain || !click.detail || !button || button.closest(MEANT)) return
  if (known.get(button) === wordsOf(button)) return
  click.preventDefault()
  click.stopPropagation()
}

/**
 * People tap twice, and the second tap often meets a button that the first one has brought there. Of quick taps at one
 * place, those after the first only reach buttons that could be tapped before it and still say the same: React turns one
 * button into another.
 */
export function heedDoubleTaps() {
  // also comes from disabled buttons, unlike a click
  document.addEventListener('pointerup', noteTap, true)
  document.addEventListener('click', dropTap, true)
}
