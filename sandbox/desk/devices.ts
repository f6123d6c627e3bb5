import { encodeQR } from 'qr'
import { html } from './html'

/** Drawn anew every second, and always the same. */
const codes = new Map<string, string>()
function codeOf(address: string) {
  const known = codes.get(address) ?? encodeQR(address, 'svg', { border: 2 })
  codes.set(address, known)
  return known
}

/** A code to scan from the screen; a tap opens what it leads to. */
export const drawCode = (address: string) =>
  `${html`<a class="code" href="${encodeURI(address)}" target="_blank" title="${encodeURI(address)}">`}${codeOf(address)}</a>`

interface Choice {
  label: string
  /** What can be chosen, and how the buttons read. */
  choices: Record<string, string>
  chosen: unknown
}

/** A row of buttons of which one is pressed; each sends its value to the switch at the address. */
export const drawChoice = (
  action: string,
  { label, choices, chosen }: Choice,
  /** Goes with the choice to the switch. */
  values: Record<string, string> = {},
) =>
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

/** What is chosen for each option. */
type Chosen = Record<string, unknown>

export const chosenOf = (options: Record<string, Choice>): Chosen =>
  Object.fromEntries(Object.entries(options).map(([name, { chosen }]) => [name, chosen]))

interface Device {
  /** Its number on the desk. */
  id: string
  /** What its code leads to. */
  address: string
  name: string
  lines: string[]
  /** Of the switch that sets an option, and what names the device there. */
  action: string
  values?: Record<string, string>
  options: Record<string, Choice>
  /** How the options stood at first. */
  usual: Chosen
  /** Options that are always in sight. */
  first: string[]
}

/** A device with its code to scan from the screen, and everything that can be set or go wrong there. */
export function drawDevice({ id, address, name, lines, action, values, options, usual, first }: Device) {
  const draw = (wanted: boolean) =>
    Object.entries(options)
      .filter(([option]) => first.includes(option) === wanted)
      .map(([option, choice]) => drawChoice(action, choice, { ...values, option }))
      .join('')
  const changes = Object.entries(options)
    .filter(([option, { chosen }]) => !first.includes(option) && String(chosen) !== String(usual[option]))
    .map(([, { label, choices, chosen }]) => html`<mark>${label} ${choices[String(chosen)]}</mark>`)
  const texts = html`<h3>${id} ${name}</h3>` + lines.map(line => html`<p>${line}</p>`).join('')
  return `<article class="device">${drawCode(address)}<div>${texts}${draw(true)}
    ${html`<details id="more-${id}">`}<summary>更多设置 ${changes.join('')}</summary>${draw(false)}</details></div></article>`
}
