// @vitest-environment node
import { expect, test } from 'vitest'
import { createSandbox } from './createSandbox'

/** A driver who calls the service, and the desk. */
async function openStation() {
  const sandbox = createSandbox()
  // Reads `headers` when it is called, not when it is defined. So the variable can be declared
  // below, and calls made after the login carry the token.
  const send = async (path: string, body: object) =>
    (await sandbox.request(path, { method: 'POST', headers, body: JSON.stringify(body) })).json()
  let headers: Record<string, string> = {}
  // The phone has to be bound to the driver before the login by `uuid` can give that driver's
  // token.
  await send('/sandbox/users/bind', { uuid: 'phone', userId: '20001' })
  const { data } = await (await sandbox.request('/auth/app/getInfoByUUID?uuid=phone')).json()
  headers = { accesstoken: data.accessToken }
  return {
    ask: async (path: string) => (await sandbox.request(path, { headers })).json(),
    send,
    turn: (panel: string, name: string, input = {}) => send(`/sandbox/${panel}/${name}`, input),
  }
}

// Follows one order through its states: created, paid, serving, complete. The clock is moved by
// the desk's switch, so the test does not wait for the wash.
test('a paid wash starts, runs its time and is finished', async () => {
  const { ask, send, turn } = await openStation()
  const { data } = await send('/washorder/create', {
    deviceNo: '3001',
    orderContent: JSON.stringify([{ skuId: 505, count: 20, modeId: 559 }]),
    cashPayCommand: { price: 30, type: 1020 },
  })
  const status = async () => (await ask(`/washorder/detail?orderId=${data.orderId}`)).data.orderStatus
  expect(await status()).toBe(1000)
  await send(`/phone/payments/${data.payInfo.prepayid}/pay`, {})
  expect(await status()).toBe(2000)
  // The machine starts 7 seconds after payment, so 8 seconds leave 1 second of washing. Of 20 × 60
  // = 1200 seconds, 1199 remain.
  await turn('clock', 'forward', { seconds: 8 })
  expect(await status()).toBe(2001)
  expect((await ask(`/washorder/getOrderCountDown?orderId=${data.orderId}`)).data).toBe(1199)
  // More than the 1199 seconds left, so the order runs out and completes.
  await turn('clock', 'forward', { seconds: 1200 })
  expect(await status()).toBe(5000)
})
