/**
 * What a table has under a key that comes from outside: an address, a device or a web page. Names that every object knows,
 * like "constructor", are none of its keys.
 */
export const ownValue = <Value>(table: Record<string, Value>, key: string): Value | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined
