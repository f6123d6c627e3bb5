export type Query = Record<string, string | number | boolean | undefined | null>

/** The values of an address's query. A "+" stays one: whoever writes the app's addresses encodes a space as "%20". */
export const readQuery = (query = ''): Record<string, string> =>
  Object.fromEntries(new URLSearchParams(query.replaceAll('+', '%2B')))

/** Encodes each value, so that none can break the address. */
export const writeQuery = (query: Query = {}) =>
  Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&')

/** A web page's address with its query; the app's own pages have theirs in `pages`. */
export function pageAddress(path: string, query?: Query) {
  const text = writeQuery(query)
  return text ? `${path}${path.includes('?') ? '&' : '?'}${text}` : path
}
