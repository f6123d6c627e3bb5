/*
 * Turns the fields of a switch into labelled controls: a record becomes a select of its keys, and
 * a string or number an input filled with it.
 */
import { html } from './html'
import { names } from './names'

/** The first value, or the values to choose from with their labels. */
export type Fields = Record<string, string | number | Record<string, string>>

const option = ([value, text]: [string, string]) => html`<option value="${value}">${text}</option>`

const control = (name: string, field: Fields[string]) =>
  typeof field !== 'object'
    ? html`<input name="${name}" value="${field}">`
    : `${html`<select name="${name}">`}${Object.entries(field).map(option).join('')}</select>`

/**
 * A name without an entry in `names` gets an empty label, and its control is still drawn.
 */
export const fieldset = (fields: Fields) =>
  Object.entries(fields)
    .map(([name, field]) => `<label>${html`${names[name] ?? ''}`}${control(name, field)}</label>`)
    .join('')
