/*
 * Writes HTML from values and draws a state as a table. `html` escapes whatever is filled in, so
 * markup that is already finished has to be joined on outside it.
 */
import { names } from './names'

const escaped = (value: unknown) => String(value ?? '').replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`)

/**
 * Without a starting value the reduction begins at index 1, so `values[0]` lands between the first
 * two parts.
 */
export const html = (parts: TemplateStringsArray, ...values: unknown[]) =>
  parts.reduce((text, part, index) => text + escaped(values[index - 1]) + part)

const isSimple = (value: unknown) => typeof value !== 'object' || !value

/**
 * Lists of simple values are joined, an empty one giving an empty cell; other objects are shown as
 * JSON.
 */
function cell(value: unknown) {
  if (typeof value === 'boolean') return `<td>${value ? '是' : '否'}</td>`
  if (isSimple(value)) return html`<td>${value}</td>`
  if (Array.isArray(value) && value.every(isSimple)) return html`<td>${value.join('、')}</td>`
  return html`<td class="record">${JSON.stringify(value)}</td>`
}

/**
 * An object gives a row for each key, an array a row for each item.
 */
export function table(state: unknown): string {
  if (!Array.isArray(state))
    return `<table>${Object.entries(state ?? {})
      .map(([name, value]) => `<tr>${html`<th>${name}</th>`}${cell(value)}</tr>`)
      .join('')}</table>`
  if (state.length === 0) return '<p class="empty">还没有</p>'
  // Rows may differ: the columns are all their keys, in the order first met.
  const columns = [...new Set(state.flatMap(row => Object.keys(row)))]
  return `<table><tr>${columns.map(name => html`<th>${names[name] ?? name}</th>`).join('')}</tr>${state
    .map(row => `<tr>${columns.map(name => cell(row[name])).join('')}</tr>`)
    .join('')}</table>`
}
