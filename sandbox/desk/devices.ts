/*
 * Draws a machine as a card with its code, its texts and a row of buttons for each option.
 * `drawDevice` puts the card together from `drawCode` and `drawChoice`, and `chosenOf` reduces
 * options to their current values, which can be kept as `usual` to mark later changes. Texts are
 * escaped through `html`, while finished markup is joined on outside it.
 */
import { encodeQR } from 'qr'
import { html } from './html'

/** Kept, because the desk draws them again each second. */
const codes = new Map<string, string>()
/**
 * Each address is encoded once and its drawing stays for the life of the process.
 */
function codeOf(address: string) {
  const known = codes.get(address) ?? encodeQR(address, 'svg', { border: 2 })
  codes.set(address, known)
  return known
}

/**
 * The SVG stays outside `html`, which would turn its tags into text.
 */
export const drawCode = (address: string) =>
  `${html`<a class="code" href="${encodeURI(address)}" target="_blank" title="${encodeURI(address)}">`}${codeOf(address)}</a>`

interface Choice {
  label: string
  choices: Record<string, string>
  chosen: unknown
}

/**
 * The hidden values tell the switch what the choice is about, and the pressed button adds `value`.
 * `chosen` is compared as a string because the keys of `choices` are strings: true matches 'true'.
 */
export const drawChoice = (action: string, { label, choices, chosen }: Choice, values: Record<string, string> = {}) =>
  html`<form class="choice" action="${action}"><b>${label}</b><span>` +
  Object.entries(values)
    .map(([name, value]) => html`<input type="hidden" name="${name}" value="${value}">`)
    .join('') +
  Object.entries(choices)
    .map(
      ([value, text]) =>
        html`<button name="value" value="${value}" aria-pressed="${String(chosen) === value}">${text}</button>`,
    )
    .join('') +
  '</span></form>'

type Chosen = Record<string, unknown>

export const chosenOf = (options: Record<string, Choice>): Chosen =>
  Object.fromEntries(Object.entries(options).map(([name, { chosen }]) => [name, chosen]))

interface Device {
  id: string
  address: string
  name: string
  lines: string[]
  action: string
  values?: Record<string, string>
  options: Record<string, Choice>
  /** The options that the device began with. */
  usual: Chosen
  /** These options are always visible, the others only when the device is opened. */
  first: string[]
}

/**
 * The id of the details is made from the device's, so the page can open the same one again after a
 * redraw.
 */
export function drawDevice({ id, address, name, lines, action, values, options, usual, first }: Device) {
  // Called with true for the options in `first` and with false for the rest; `option` is spread
  // last so that `values` can't replace it.
  const draw = (wanted: boolean) =>
    Object.entries(options)
      .filter(([option]) => first.includes(option) === wanted)
      .map(([option, choice]) => drawChoice(action, choice, { ...values, option }))
      .join('')
  // Hidden options that differ from the start are named in the summary, so a change is visible
  // while the details are closed.
  const changes = Object.entries(options)
    .filter(([option, { chosen }]) => !first.includes(option) && String(chosen) !== String(usual[option]))
    .map(([, { label, choices, chosen }]) => html`<mark>${label} ${choices[String(chosen)]}</mark>`)
  const texts = html`<h3>${id} ${name}</h3>` + lines.map(line => html`<p>${line}</p>`).join('')
  return `<article class="device">${drawCode(address)}<div>${texts}${draw(true)}
    ${html`<details id="more-${id}">`}<summary>更多设置 ${changes.join('')}</summary>${draw(false)}</details></div></article>`
}
