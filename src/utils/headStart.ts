/** An answer that is older may no longer be true. */
const FRESH = 10_000

/** Keeps a question that was asked before its page stood. The page's own first one takes the answer, if it comes soon. */
export function headStart<Answer>() {
  let asked: { about: string; at: number; answer: Promise<Answer> } | undefined
  return {
    give(about: string | number, answer: Promise<Answer>) {
      asked = { about: String(about), at: Date.now(), answer }
      // the page meets the failure
      answer.catch(() => undefined)
      return answer
    },
    take(about: string | number) {
      const first = asked
      asked = undefined
      return first?.about === String(about) && Date.now() < first.at + FRESH ? first.answer : undefined
    },
  }
}
