/*
 * Runs a small proxy on a free port in front of the app, so that a test can see how the app copes
 * with one damaged file. The proxy lives until the running test has finished.
 */
import http from 'node:http'
import type { AddressInfo } from 'node:net'
import { onTestFinished } from 'vitest'

/** Passes on what the app's server answers, but sends one file broken the first time. The browser keeps that answer. */
export async function serveBroken(app: string, file: RegExp, type: string, content: string) {
  let isBroken = true
  const server = http.createServer((request, response) => {
    const { url = '', method, headers } = request
    if (isBroken && file.test(url)) {
      // Cleared before answering, so a second request for the file already gets the real one.
      isBroken = false
      response.writeHead(200, { 'content-type': type, 'cache-control': 'max-age=31536000, immutable' }).end(content)
      return
    }
    const passed = http.request(app + url, { method, headers }, answer => {
      response.writeHead(answer.statusCode ?? 500, answer.headers)
      answer.pipe(response)
    })
    request.pipe(passed.on('error', () => response.destroy()))
  })
  await new Promise<void>(resolve => server.listen(0, resolve))
  onTestFinished(() => {
    // Closing only refuses new connections; those still in use are ended by the next call.
    server.close()
    server.closeAllConnections()
  })
  return `http://localhost:${(server.address() as AddressInfo).port}`
}
