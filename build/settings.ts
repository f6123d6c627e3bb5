import { sandboxSettings } from '../sandbox/settings.ts'

const variable = (name: string) => `CARWASH_${name.replace(/[A-Z]/g, letter => `_${letter}`).toUpperCase()}`

/** The settings of a build for the real service: every one comes from its environment variable. */
export function settingsFromEnvironment(environment: Record<string, string | undefined>) {
  return Object.fromEntries(
    Object.entries(sandboxSettings).map(([name, example]) => {
      const value = environment[variable(name)]
      if (!value) throw new Error(`The environment variable ${variable(name)} is missing`)
      if (Array.isArray(example)) return [name, value.split(',')]
      return [name, typeof example === 'number' ? Number(value) : value]
    }),
  )
}
