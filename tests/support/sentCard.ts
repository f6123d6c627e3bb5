import type { Phone } from './phone'

export async function sendCard(phone: Phone) {
  const sent = phone.context().waitForEvent('page')
  // the friend's app may soon lead on to another page
  const address = sent.then(friend => friend.url())
  await phone.getByRole('button', { name: '发送，并在好友的手机上打开' }).tap()
  await (await sent).close()
  return `/${new URL(await address).hash}`
}
