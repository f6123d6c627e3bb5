type Amount = number | string | null | undefined

export const transFenToYuan = (fen: Amount) => (fen == null ? '' : String(Number(fen) / 100))

/** Rounds, because 19.99 × 100 is a little less than 1999. */
export const transYuanToFen = (yuan: Amount) => (yuan == null ? '' : String(Math.round(Number(yuan) * 100)))
