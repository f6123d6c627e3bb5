/** Without a `code`, which would make it a refusal, and without a text, which the driver would read. */
const timeout = () => Object.assign(new Error(), { name: 'TimeoutError' })

/** Requests have their own time limit (`endpoint.ts`). This is for callers that can't wait as long. */
export async function inTime<Value>(answer: Promise<Value>, longest: number) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(reject, longest, timeout())
  })
  return Promise.race([answer, late]).finally(() => clearTimeout(timer))
}

/** For a command that stops a machine: a driver who sees danger has to be able to press again soon. */
export const TIME_TO_HALT = 5000

const PATIENCE = 8000

/** For data that the page can do without. */
export const inShortTime = <Value>(answer: Promise<Value>) => inTime(answer, PATIENCE)
