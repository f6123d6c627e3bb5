/** The real service sometimes sends numbers as text, null for an empty list, and unknown fields. */
export function careless(value: unknown): unknown {
  if (typeof value === 'number') return String(value)
  if (Array.isArray(value)) return value.length ? value.map(careless) : null
  if (typeof value !== 'object' || !value) return value
  const fields = Object.entries(value).map(([name, field]) => [name, careless(field)])
  return { ...Object.fromEntries(fields), unknownField: { of: 'nobody' } }
}
