type Amount = number | string | null | undefined

const isMissing = (amount: Amount) => amount == null || amount === ''

export const transFenToYuan = (fen: Amount) => (isMissing(fen) ? '' : String(Number(fen) / 100))

/** Rounds, because 19.99 × 100 is a little less than 1999. */
export const transYuanToFen = (yuan: Amount) => (isMissing(yuan) ? '' : String(Math.round(Number(yuan) * 100)))

/** To the cent. Half a cent goes either way: 2.985 is a little less than it says, and becomes 2.98. */
export const round2 = (yuan: number) => Number(yuan.toFixed(2))

/** As prices read on buttons: 12.5, 12, or "--" while it isn't known. */
export const priceText = (yuan = Number.NaN) => (Number.isNaN(yuan) ? '--' : String(round2(yuan)))
