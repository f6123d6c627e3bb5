declare global {
  interface Window {
    /** The login that the page's own HTML has asked for. */
    earlyLogin?: { address: string; answer: Promise<Response> }
  }
}

/** The answer to the question that was asked before any script had come; it serves once. */
export function takeEarlyLogin(address: string) {
  const { earlyLogin } = window
  if (earlyLogin?.address !== address) return undefined
  window.earlyLogin = undefined
  return earlyLogin.answer
}
