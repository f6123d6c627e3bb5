import { names } from './names'

const escaped = (value: unknown) => String(value ?? '').replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`)

/** Text with its values escaped. */
export const html = (parts: TemplateStringsArray, ...values: unknown[]) =>
  parts.reduce((text, part, index) => text + escaped(values[index - 1]) + part)

/** A list of simple values is read out; what has fields of its own stands there as JSON. */
function textOf(value: unknown) {
  if (typeof value === 'boolean') return value ? '是' : '否'
  if (Array.isArray(value) && value.every(item => typeof item !== 'object')) return value.join('、')
  return typeof value === 'object' && value ? JSON.stringify(value) : value
}

const cell = (value: unknown) => html`<td>${textOf(value)}</td>`

/** Draws a list of records, or one record, as a table. */
export function table(state: unknown): string {
  if (!Array.isArray(state))
    return `<table>${Object.entries(state ?? {})
      .map(([name, value]) => `<tr>${html`<th>${name}</th>`}${cell(value)}</tr>`)
      .join('')}</table>`
  if (state.length === 0) return '<p class="empty">还没有</p>'
  const columns = [...new Set(state.flatMap(row => Object.keys(row)))]
  return `<table><tr>${columns.map(name => html`<th>${names[name] ?? name}</th>`).join('')}</tr>${state
    .map(row => `<tr>${columns.map(name => cell(row[name])).join('')}</tr>`)
    .join('')}</table>`
}
