/** Compares dot-separated numbers; a part that is missing counts as 0. */
export function isOlderVersion(version: string, than: string) {
  const [own, other] = [version, than].map(text => text.split('.').map(Number))
  for (let place = 0; place < Math.max(own.length, other.length); place++) {
    const difference = (own[place] || 0) - (other[place] || 0)
    if (difference) return difference < 0
  }
  return false
}
