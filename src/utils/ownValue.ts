/**
 * For a key that comes from outside. Every object also knows names like "constructor", which aren't keys of the table.
 */
export const ownValue = <Value>(table: Record<string, Value>, key: string): Value | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined
