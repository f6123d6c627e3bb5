export type Query = Record<string, string | number | boolean | undefined | null>

/** A "+" in a query is a plus sign here: the app and the operator write a space as "%20". */
export const readQuery = (query = ''): Record<string, string> =>
  Object.fromEntries(new URLSearchParams(query.replaceAll('+', '%2B')))

export const writeQuery = (query: Query = {}) =>
  Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&')

export function pageAddress(path: string, query?: Query) {
  const text = writeQuery(query)
  return text ? `${path}${path.includes('?') ? '&' : '?'}${text}` : path
}
