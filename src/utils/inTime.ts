/** Rather than wait minutes for an answer, as a phone without reception does, fails after a while. */
export async function inTime<Value>(answer: Promise<Value>, longest = 15_000) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(reject, longest)
  })
  return Promise.race([answer, late]).finally(() => clearTimeout(timer))
}

const PATIENCE = 8000

/** For an answer that could be done without: nobody waits for it in front of a machine. */
export const inShortTime = <Value>(answer: Promise<Value>) => inTime(answer, PATIENCE)
