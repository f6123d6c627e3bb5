/** The values of an address's query. A "+" stays one: whoever writes the app's addresses encodes a space as "%20". */
export const readQuery = (query = ''): Record<string, string> =>
  Object.fromEntries(new URLSearchParams(query.replaceAll('+', '%2B')))
