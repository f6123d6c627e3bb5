/** Without reception, a phone may wait minutes for an answer before it fails. */
export async function inTime<Value>(answer: Promise<Value>, longest = 15_000) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(reject, longest)
  })
  return Promise.race([answer, late]).finally(() => clearTimeout(timer))
}

const PATIENCE = 8000

/** For data that the page can do without. */
export const inShortTime = <Value>(answer: Promise<Value>) => inTime(answer, PATIENCE)
