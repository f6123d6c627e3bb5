/** Notes on the page what its messages say, because a toast is gone after a moment. */
export function noteMessages() {
  const said: string[] = []
  const noted = new WeakMap<Element, string>()
  const note = () => {
    for (const message of document.querySelectorAll('[role=status]')) {
      const text = message.textContent
      if (noted.get(message) !== text) said.push(text)
      noted.set(message, text)
    }
  }
  new MutationObserver(note).observe(document, { subtree: true, childList: true, characterData: true })
  Object.assign(window, { said })
}

export function findMessage(text: string) {
  const { said } = window as unknown as { said: string[] }
  const index = said.findIndex(one => one.includes(text))
  return index >= 0 && said.splice(index, 1)
}
