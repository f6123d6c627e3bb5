const escaped = (value: unknown) => String(value ?? '').replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`)

/** Text with its values escaped. */
export const html = (parts: TemplateStringsArray, ...values: unknown[]) =>
  parts.reduce((text, part, index) => text + escaped(values[index - 1]) + part)

const cell = (value: unknown) => html`<td>${typeof value === 'object' && value ? JSON.stringify(value) : value}</td>`

/** Draws a list of records, or one record, as a table. */
export function table(state: unknown): string {
  if (!Array.isArray(state))
    return `<table>${Object.entries(state ?? {})
      .map(([name, value]) => `<tr>${html`<th>${name}</th>`}${cell(value)}</tr>`)
      .join('')}</table>`
  if (state.length === 0) return '<p>—</p>'
  const columns = [...new Set(state.flatMap(row => Object.keys(row)))]
  return `<table><tr>${columns.map(name => html`<th>${name}</th>`).join('')}</tr>${state
    .map(row => `<tr>${columns.map(name => cell(row[name])).join('')}</tr>`)
    .join('')}</table>`
}
