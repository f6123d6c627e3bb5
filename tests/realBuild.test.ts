/*
 * Builds the app once for production and runs it the way an operator would, with app, service and
 * web pages on servers of their own. The build needs the addresses of the running servers, so
 * listen starts these first. The servers last for the whole run, while the sandbox behind the
 * service is new for each test. One test searches the built files for traces of the sandbox; the
 * other walks through two purchases and a web page with a wallet brought in by bringShell.
 */
import { execFile } from 'node:child_process'
import fs from 'node:fs/promises'
import http from 'node:http'
import type { AddressInfo } from 'node:net'
import os from 'node:os'
import path from 'node:path'
import { promisify } from 'node:util'
import sirv from 'sirv'
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest'
import { createSandbox } from '../sandbox/createSandbox'
import { sandboxSettings } from '../sandbox/settings'
import type { NativeShell } from '../src/platform/native'
import { preparePhones } from './support/phone'
import { realEnvironment } from './support/realEnvironment'

const openPhone = preparePhones()
/**
 * Replaced before each test. answerApp reads the variable on every request, so the server carries
 * on with the new sandbox and needn't be restarted.
 */
let sandbox: ReturnType<typeof createSandbox>
const servers: http.Server[] = []
let folder = ''
let app = ''
let service = ''
let web = ''

async function listen(answer: http.RequestListener) {
  const server = http.createServer(answer)
  servers.push(server)
  // Port 0 lets the system pick a free one, which is why the address is known only after listening
  // has begun.
  await new Promise<void>(resolve => server.listen(0, resolve))
  return `http://localhost:${(server.address() as AddressInfo).port}`
}

const position = { geolocation: { latitude: 30.2092, longitude: 120.2121 }, permissions: ['geolocation'] }
const allowed = ['accesstoken', 'authorization', 'content-type']

/** The service with the headers that an operator sets for an app on another address. */
const answerApp: http.RequestListener = (request, response) => {
  // Browsers refuse a wildcard for requests with credentials, so the app's address is named. It is
  // read per request, because it is still empty when this function is defined.
  response.setHeader('access-control-allow-origin', app)
  response.setHeader('access-control-allow-credentials', 'true')
  response.setHeader('access-control-allow-headers', allowed.join())
  // Scripts on another origin can't read the Date header unless it is exposed.
  response.setHeader('access-control-expose-headers', 'date')
  if (request.method === 'OPTIONS') response.end()
  else sandbox.answer(request, response)
}

beforeAll(async () => {
  folder = await fs.mkdtemp(path.join(os.tmpdir(), 'carwash-build-'))
  // sirv lists the files of a folder when it is created, and this folder is still empty at that
  // point. Creating it per request lets it see the finished build.
  app = await listen((request, response) => sirv(folder)(request, response))
  service = await listen(answerApp)
  web = await listen((_request, response) => {
    response.setHeader('content-type', 'text/html')
    response.end('<meta charset="utf-8"><title>帮助</title><h1>洗车须知</h1>')
  })
  // The same server under another host name counts as another origin to the browser, so pictures
  // come from a different one than the calls.
  const pictures = service.replace('localhost', '127.0.0.1')
  // Later entries win: the settings below override realEnvironment, which overrides the
  // surroundings. NODE_ENV is set because the test runner has its own value for it.
  await promisify(execFile)('npx', ['vite', 'build', '--outDir', folder, '--logLevel', 'error'], {
    env: {
      ...process.env,
      ...realEnvironment,
      NODE_ENV: 'production',
      CARWASH_SERVICE_ORIGIN: `${service}/`,
      CARWASH_WEB_ORIGIN: web,
      CARWASH_ASSET_ORIGIN: pictures,
      CARWASH_OLD_ASSET_ORIGIN: pictures,
      CARWASH_IMAGE_ORIGIN: pictures,
    },
  })
})

beforeEach(() => {
  sandbox = createSandbox()
})
afterEach(() => sandbox.close())

afterAll(async () => {
  for (const server of servers) server.closeAllConnections()
  await fs.rm(folder, { recursive: true })
})

test('a build for the real service contains nothing of the sandbox, and brings the licences of what it ships', async () => {
  const files = (await fs.readdir(folder, { recursive: true })).filter(name => /\.(js|css|html)$/.test(name))
  const text = (await Promise.all(files.map(name => fs.readFile(path.join(folder, name), 'utf8')))).join()
  // Finding the service's address proves that the right files were read; without that, finding no
  // traces would prove nothing.
  expect(text.includes(service)).toBe(true)
  expect(['沙盒', '/phone/calls', sandboxSettings.guestOpenId].filter(trace => text.includes(trace))).toEqual([])
  expect(await fs.readFile(path.join(folder, 'licenses.md'), 'utf8')).toContain('## react-dom')
})

/** A native shell that only has a wallet, which pays at once. It also notes the headers that the app sends. */
function bringShell({ uuid, service }: { uuid: string; service: string }) {
  // Runs inside the page, so everything it needs comes in through its argument.
  localStorage.setItem('w_openid', JSON.stringify(uuid))
  class Wallet {
    address = `${service}/phone/payments`
    async pay({ prepayId }: Record<string, unknown>) {
      // Reads the address through this, so the payment fails if the app calls pay detached from
      // its wallet.
      await fetch(`${this.address}/${prepayId}/pay`, { method: 'POST' })
    }
  }
  const send = window.fetch
  const headers = new Set<string>()
  window.fetch = (address, request) => {
    // Sees headers given as a plain object; a Headers instance has no keys of its own and would
    // add nothing. Names are lowered to compare with the allowed list.
    for (const name of Object.keys(request?.headers ?? {})) headers.add(name.toLowerCase())
    return send(address, request)
  }
  Object.assign(window, { carwashShell: { wechat: new Wallet() } satisfies NativeShell, headers })
}

test('app, service and web pages stand on addresses of their own, and a shell brings the wallet', async () => {
  // The phone is 35 minutes ahead, more than the half hour that the bay shows below. Setting the
  // phone's uncorrected time against an end given by the service would leave nothing to count
  // down.
  const phone = await openPhone('about:blank', { minutesAhead: 35, ...position })
  const missing: string[] = []
  phone.on('response', answer => {
    if (answer.status() >= 400) missing.push(answer.url())
  })
  await sandbox.request('/sandbox/users/bind', {
    method: 'POST',
    body: JSON.stringify({ uuid: 'shell', userId: '20001' }),
  })
  // Init scripts take effect from the next navigation on, so this must come before the app is
  // opened.
  await phone.addInitScript(bringShell, { uuid: 'shell', service })
  await phone.goto(`${app}/#/subPackageAutowash/pages/washA0/index?deviceNo=3001`)
  await phone.getByRole('button', { name: 'SUV' }).tap()
  await phone.getByRole('button', { name: '支付 ¥25' }).tap()
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  // Choosing the wallet is enough here, as the one from the shell pays at once without a button to
  // confirm.
  await phone.getByText('启动全智能洗车').waitFor()

  await phone.goto(`${app}/#/subPackageKestro/pages/selfWashConfirm/selfWashConfirm?stationId=3501`)
  await phone.getByRole('button', { name: '同意《服务协议》' }).tap()
  await phone.getByRole('button', { name: '开始使用' }).tap()
  await phone.getByText(/^00:(29|30):/).waitFor()
  // The two visits differ only in the hash, so the page wasn't loaded anew and the set holds the
  // headers of both.
  const headers = await phone.evaluate(() => [...(window as unknown as { headers: Set<string> }).headers])
  expect(headers).toContain('accesstoken')
  expect(allowed).toEqual(expect.arrayContaining(headers))

  await phone.goto(`${app}/#/pages/webview/index?webUrl=${encodeURIComponent(`${web}/help.html`)}`)
  await phone.frameLocator('iframe').getByRole('heading', { name: '洗车须知' }).waitFor()
  expect(await phone.getByText('网页来自其他网站').count()).toBe(0)
  // Checked last, so that a failed answer from any of the three visits is reported with its
  // address.
  expect(missing).toEqual([])
})
