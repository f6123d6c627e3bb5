const partsOf = (version: string) => version.split('.').map(Number)

export function isOlderVersion(version: string, than: string) {
  const [own, other] = [partsOf(version), partsOf(than)]
  for (let place = 0; place < Math.max(own.length, other.length); place++) {
    const difference = (own[place] || 0) - (other[place] || 0)
    if (difference) return difference < 0
  }
  return false
}

/** The firmware that a bay's controller needs for a feature; "kestro2" is the second generation of controllers. */
const bayFeatures = {
  自助洗车: /^kestro-1\.(2\.[7-9]\d*|[3-9]\.\d+)$/,
  局部清洗: /^kestro-1\.2\.8$/,
  kestro2: /^kestro-2\.\d+\.\d+$/,
}

export const kestroVersionControl = (feature: keyof typeof bayFeatures, firmware = '') =>
  bayFeatures[feature].test(firmware)
