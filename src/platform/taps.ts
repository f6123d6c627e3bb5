type Tap = Pick<PointerEvent, 'clientX' | 'clientY' | 'timeStamp' | 'target'>

/** In milliseconds and pixels: how soon and how near another tap has to follow, to be one of several quick taps. */
const SOON = 700
const NEAR = 40

/** A tap on the dark area beside a dialog may close it, so that a dialog is a button, too. */
const DIALOG = '[role="dialog"]'
const BUTTONS = `:is(button, input, label, [role="button"], ${DIALOG})`
const BACK = '[aria-label="返回"]'
const RETRY = /(^|点击)重试$/
const SAID = ['aria-label', 'aria-pressed', 'aria-checked', 'aria-expanded']

/** Where a button is, what it says, and whether it is chosen: a second tap doesn't take back what the first has chosen. */
function lookOf(button: Element) {
  const { x, y } = button.getBoundingClientRect()
  return [Math.round(x), Math.round(y), button.textContent, ...SAID.map(name => button.getAttribute(name))].join()
}

let last: Tap | undefined
let isAgain = false
/** What could be tapped before the first of the quick taps. */
let known = new Map<Element, string>()
let isBack: boolean | undefined

const isNear = (tap: Tap, { clientX, clientY, timeStamp }: Tap) =>
  tap.timeStamp - timeStamp < SOON && Math.hypot(tap.clientX - clientX, tap.clientY - clientY) < NEAR

export function noteTap(tap: Tap) {
  isAgain = !!last && isNear(tap, last)
  last = tap
  if (isAgain) return
  const target = tap.target as Element
  const button = target.closest(BUTTONS)
  // what is still loading ignores its taps, so the next one is the first
  if (!button || button.matches(':disabled')) last = undefined
  isBack = button?.matches(BACK)
  const layer = target.closest(DIALOG) ?? document
  const buttons = layer.querySelectorAll(`${BUTTONS}:not(:disabled, [inert], [inert] *)`)
  // whoever taps beside a dialog may mean those below it, too
  const dialogs = button?.matches(DIALOG) ? document.querySelectorAll(DIALOG) : []
  known = new Map([...buttons, ...dialogs].map(one => [one, lookOf(one)]))
}

function dropTap(click: MouseEvent) {
  const button = (click.target as Element).closest(BUTTONS)
  // keys and screen readers also click, without a `detail`
  if (!click.detail || !button) return
  // an iPhone may click the button beside a tap, and give the `pointerup` to what was tapped
  if (!last) noteTap(click)
  if (!isAgain || button.closest('[data-every-tap]') || RETRY.test(button.textContent)) return
  if ((isBack && button.matches(BACK)) || known.get(button) === lookOf(button)) return
  click.preventDefault()
  click.stopPropagation()
  // a guide, the scanner and the way to a machine wait for whoever taps on
  if (button.matches('[data-every-other-tap]')) known.set(button, lookOf(button))
}

/**
 * People tap twice, and the second tap often meets a button that the first one has brought there. Of quick taps at one
 * place, those after the first only reach buttons that could be tapped there before it and still say the same, and
 * whatever stops a machine or tries again.
 */
export function heedDoubleTaps() {
  // also comes from disabled buttons, unlike a click
  document.addEventListener('pointerup', noteTap, true)
  document.addEventListener('click', dropTap, true)
}
