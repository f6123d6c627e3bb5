/*
 * Checks what is sent to a switch before it runs. Each failure throws a `WrongInput`, which the
 * desk answers with 400.
 */
import type { Fields } from './fields'

export class WrongInput extends Error {}

/**
 * Only null and undefined count as missing; 0, false and '' pass.
 */
export function known<Found>(found: Found | null | undefined, name: unknown): Found {
  if (found === null || found === undefined) throw new WrongInput(`没有“${name}”`)
  return found
}

/**
 * Refuses undeclared names first, then wrong choices and numbers. An empty number is refused
 * explicitly, since `Number('')` is 0. A text field may be missing.
 */
export function checkInput(fields: Fields, input: Record<string, string>) {
  for (const name of Object.keys(input)) known(fields[name], name)
  for (const [name, field] of Object.entries(fields)) {
    const value = input[name]
    if (typeof field === 'object') known(field[value ?? ''], `${name}: ${value}`)
    else if (typeof field === 'number' && !(value && Number.isFinite(Number(value))))
      throw new WrongInput(`“${name}”应为数字，不是“${value ?? ''}”`)
  }
}

interface Option {
  choices: Record<string, string>
}

/**
 * Checks the option before its value, so callers can use both afterwards.
 */
export function optionFor<One extends Option>(options: Record<string, One>, name = '', value = '') {
  const option = known(options[name], name)
  known(option.choices[value], `${name}: ${value}`)
  return option
}
