type Amount = number | string | null | undefined

const isMissing = (amount: Amount) => amount == null || amount === ''

export const transFenToYuan = (fen: Amount) => (isMissing(fen) ? '' : String(Number(fen) / 100))

/** Rounds, because 19.99 × 100 is a little less than 1999. */
export const transYuanToFen = (yuan: Amount) => (isMissing(yuan) ? '' : String(Math.round(Number(yuan) * 100)))

/** Half a cent can go either way: 2.985 is stored as a little less and becomes 2.98. */
export const round2 = (yuan: number) => Number(yuan.toFixed(2))

export const priceText = (yuan = Number.NaN) => (Number.isNaN(yuan) ? '--' : String(round2(yuan)))
