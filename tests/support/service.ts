/*
 * Connects the app's own modules to a sandbox inside the test process, and returns the means to
 * read and change that sandbox. The server is created at once but only listens from `beforeAll`,
 * so the app's calls work from then on.
 */
import http from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll } from 'vitest'
import { microGetInfoByUUIDApi } from '@/api/login'
import { keepSession } from '@/api/session'
import { settings } from '@/constants/settings'
import { createSandbox } from '../../sandbox/createSandbox'

/** For tests without a browser: the app's calls go to a sandbox of their own, and the guest is logged in. */
export function prepareService() {
  const sandbox = createSandbox()
  const server = http.createServer(sandbox.answer).on('upgrade', sandbox.upgrade)

  // The order matters: the port is known only after listening, and the login needs the address
  // that is made from it.
  beforeAll(async () => {
    await new Promise<void>(resolve => server.listen(0, resolve))
    settings.serviceOrigin = `http://localhost:${(server.address() as AddressInfo).port}`
    const { happyDOM } = window as unknown as { happyDOM: { setURL: (url: string) => void } }
    // Gives the simulated page the same origin as the service.
    happyDOM.setURL(settings.serviceOrigin)
    const { data } = await microGetInfoByUUIDApi({ uuid: settings.guestOpenId })
    keepSession(data ?? {})
  })
  afterAll(() => {
    sandbox.close()
    server.close()
  })

  return {
    server,
    desk: async (panel: string) => (await (await sandbox.request('/sandbox/state')).json())[panel],
    async turn(panel: string, name: string, input = {}) {
      const answer = await sandbox.request(`/sandbox/${panel}/${name}`, { method: 'POST', body: JSON.stringify(input) })
      if (!answer.ok) throw new Error(await answer.text())
    },
  }
}
