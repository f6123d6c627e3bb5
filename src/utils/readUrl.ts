/**
 * Parses an absolute address, and gives undefined where the URL constructor would throw.
 */
export function readUrl(address: string): URL | undefined {
  try {
    return new URL(address)
  } catch {
    return undefined
  }
}
