/** Names, for each field of a record, the key under which the service sends it. */
export type Binding<Shape> = Record<keyof Shape, string>

/** Reads a service's record through a binding. A field whose key is missing, or holds nothing, stays absent. */
export function readRecord<Shape>(binding: Binding<Shape>, source: Record<string, unknown>) {
  const fields = Object.entries<string>(binding)
    .filter(([, key]) => source[key] != null)
    .map(([field, key]) => [field, source[key]])
  return Object.fromEntries(fields) as Shape
}

/** The name that a table of codes gives to a number. */
export const nameOf = <Name extends string>(table: Record<Name, number | string>, value: number) =>
  (Object.keys(table) as Name[]).find(name => table[name] === value)
