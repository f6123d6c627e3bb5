import type { Phone } from './phone'

export async function sendCard(phone: Phone) {
  const [friend] = await Promise.all([
    phone.context().waitForEvent('page'),
    phone.getByRole('button', { name: '发送，并在好友的手机上打开' }).tap(),
  ])
  const { hash } = new URL(friend.url())
  await friend.close()
  return `/${hash}`
}
