/*
 * Tries the device events against a test service whose broker can be stopped, started and told to
 * refuse. The tests steer it with turn, read its open connections with desk, and start clients
 * with follow. Each client's ref is kept in a shared list, from which the cleanup closes it. A
 * test ends only when the broker has no connection left, so the next one counts from zero.
 */
import { act, renderHook } from '@testing-library/react'
import { createElement, type ReactNode } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { PageContext } from '@/platform/page'
import { createPage, pageStack } from '@/platform/pageStack'
import { prepareService } from '../../tests/support/service'
import { clearMqtt, connectMqtt, type MqttRef, useDeviceEvents } from './deviceEvents'

const { server, desk, turn } = prepareService()

const publish = (message: string, device = 7) =>
  turn('broker', 'publish', { topic: `RX_POINT_CHANGE/${device}`, message })
/**
 * One inner list for each connection, with its topics, so a second connection to the same device
 * would show up as a second list.
 */
const connections = async (): Promise<string[][]> => (await desk('broker')).连接
const one = [['RX_POINT_CHANGE/7']]

const refs: MqttRef[] = []

function follow(stationId: number, mqttRef: MqttRef = {}) {
  refs.push(mqttRef)
  const heard: string[] = []
  const onSubscribed = vi.fn()
  const handleMessageFn = (message: string) => heard.push(message)
  connectMqtt({ service: 'kestro', stationId, mqttRef, handleMessageFn, onSubscribed })
  return {
    heard,
    mqttRef,
    subscribed: (times: number) => expect.poll(() => onSubscribed.mock.calls.length, { timeout: 5000 }).toBe(times),
  }
}

/**
 * Kept before the stub replaces it; otherwise the stub would call itself.
 */
const wait = setTimeout
/** The test shortens all pauses to a tenth, so that this is longer than the one after a lost connection. */
const pass = () => new Promise(resolve => wait(resolve, 300))

beforeEach(() => {
  // A pause of 1000 becomes 100 ms and one of 3000 becomes 300 ms. The stub builds on the kept
  // timer, so setting it before each test doesn't shorten the pauses again.
  vi.stubGlobal('setTimeout', (run: () => void, milliseconds = 0) => wait(run, milliseconds / 10))
})

afterEach(async () => {
  // Taking the refs out with splice leaves the list empty for the next test. A ref that a test has
  // already cleared does no harm, as a second abort has no effect.
  for (const ref of refs.splice(0)) clearMqtt(ref)
  await expect.poll(connections).toEqual([])
})

it('brings each client the events of its own device, in their order', async () => {
  const [here, there] = [follow(7), follow(8)]
  await here.subscribed(1)
  await there.subscribed(1)
  // Published one after the other, since the order is part of what is checked. The empty message
  // has to arrive too.
  for (const message of ['1', '', '{"key":"a"}']) await publish(message)
  await publish('2', 8)
  await expect.poll(() => [here.heard, there.heard]).toEqual([['1', '', '{"key":"a"}'], ['2']])
})

it('is connected once after a broker that went away, and asks for a read of what was missed', async () => {
  const { heard, subscribed } = follow(7)
  await subscribed(1)
  await turn('broker', 'stop')
  await publish('missed')
  await pass()
  expect(await connections()).toEqual([])
  await turn('broker', 'start')
  // The count includes the first subscription, so 2 means that the page was told once more to read
  // the present state.
  await subscribed(2)
  await publish('after')
  await expect.poll(() => heard).toEqual(['after'])
  expect(await connections()).toEqual(one)
})

it('logs in again after a refusal', async () => {
  await turn('broker', 'refuse')
  const { subscribed } = follow(7)
  // A connection that ends before it has subscribed is followed by the longer pause, here 300 ms,
  // which fits into the 5 seconds that this waits.
  await subscribed(1)
  expect(await connections()).toEqual(one)
})

it('follows only the last device when it is asked twice', async () => {
  const { mqttRef } = follow(8)
  // The same ref as for device 8, so connecting again first aborts that client.
  const { subscribed } = follow(7, mqttRef)
  await subscribed(1)
  expect(await connections()).toEqual(one)
})

it.each([
  { moment: 'its login is asked for', event: 'request' },
  { moment: 'it opens', event: 'upgrade' },
])('leaves no connection when it is cleared while $moment', async ({ event }) => {
  const { mqttRef } = follow(7)
  // The request is the one for the login, the upgrade is the opening of the socket. Clearing at
  // these moments meets the client in the middle of a wait.
  await new Promise(resolve => server.once(event, resolve))
  clearMqtt(mqttRef)
  await pass()
  expect(await connections()).toEqual([])
})

it('makes no new connection when it is cleared during the pause after a loss', async () => {
  const { mqttRef, subscribed } = follow(7)
  await subscribed(1)
  await turn('broker', 'stop')
  // The broker is back at once, so a client that wasn't cleared could connect again after its 100
  // ms and would be seen.
  await turn('broker', 'start')
  await expect.poll(connections).toEqual([])
  clearMqtt(mqttRef)
  await pass()
  expect(await connections()).toEqual([])
})

it('follows while its page is on top', async () => {
  const page = createPage('/a')
  pageStack.setState({ pages: [page] })
  // Ties the hook to the first page; without its key the hook couldn't tell that another page
  // covers it.
  const wrapper = ({ children }: { children: ReactNode }) =>
    createElement(PageContext, { value: { key: page.key, params: {}, layer: null } }, children)
  const handleMessageFn = () => {}
  const { unmount, rerender } = renderHook(
    ({ stationId }: { stationId?: number }) => useDeviceEvents({ service: 'kestro', stationId, handleMessageFn }),
    { wrapper, initialProps: {} },
  )
  // The first render has no station and so connects nothing; the id arrives later, as on a page
  // that is still loading.
  rerender({ stationId: 7 })
  await expect.poll(connections).toEqual(one)
  act(() => pageStack.setState({ pages: [page, createPage('/b')] }))
  await expect.poll(connections).toEqual([])
  act(() => pageStack.setState({ pages: [page] }))
  await expect.poll(connections).toEqual(one)
  unmount()
  await expect.poll(connections).toEqual([])
})
