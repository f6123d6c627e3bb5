import { encodeQR } from 'qr'
import { html } from './html'

/** A code to scan from the screen; a tap opens what it leads to. */
export const drawCode = (address: string) =>
  `<a class="code" href="${encodeURI(address)}" target="_blank" title="${encodeURI(address)}">${encodeQR(address, 'svg', { border: 2 })}</a>`

interface Choice {
  label: string
  /** What can be chosen, and how the buttons read. */
  choices: Record<string, string>
  chosen: unknown
  /** Goes with the choice to the switch. */
  values: Record<string, string>
}

/** A row of buttons of which one is pressed; each sends its value to the switch at the address. */
export const drawChoice = (action: string, { label, choices, chosen, values }: Choice) =>
  html`<form action="${action}"><b>${label}</b>` +
  Object.entries(values)
    .map(([name, value]) => html`<input type="hidden" name="${name}" value="${value}">`)
    .join('') +
  Object.entries(choices)
    .map(
      ([value, text]) =>
        html`<button name="value" value="${value}" aria-pressed="${String(chosen) === value}">${text}</button>`,
    )
    .join('') +
  '</form>'
