/*
 * Starts one HTTP or HTTPS server for both the app and the sandbox that plays its backend. The
 * files come either from a finished build or, through Vite, straight from the sources; both
 * variants return the same three things: files, sandbox and stop. A request goes to the files
 * first and to the sandbox if no file answers it.
 */
import fs from 'node:fs/promises'
import http from 'node:http'
import https from 'node:https'
import os from 'node:os'
import path from 'node:path'
import { pathToFileURL } from 'node:url'

const root = path.dirname(import.meta.dirname)

/**
 * Makes a new self-signed certificate at each start, so browsers will warn about it.
 */
async function certificate() {
  const { generate } = await import('selfsigned')
  const { private: key, cert } = await generate([{ name: 'commonName', value: 'carwash' }], { keySize: 2048 })
  return { key, cert }
}

async function fromSources(server) {
  const { createServer } = await import('vite')
  // Vite runs inside this server and shares it for hot reloading, so one port is enough. With
  // appType "custom" it doesn't serve index.html, which is why page does that below.
  const vite = await createServer({
    root,
    appType: 'custom',
    server: { middlewareMode: true, hmr: { server } },
  })
  const { createSandbox } = await vite.ssrLoadModule('/sandbox/createSandbox.ts')
  const folders = ['/', '/tests/gallery/']
  const page = async (request, response, folder) => {
    const html = await fs.readFile(path.join(root, folder, 'index.html'), 'utf8')
    response.setHeader('content-type', 'text/html')
    response.end(await vite.transformIndexHtml(request.url, html))
  }
  // Vite goes first; what it leaves is either one of the two HTML pages or a question for the
  // sandbox. The query is cut off, so "/?a=1" still finds "/".
  const files = (request, response, next) =>
    vite.middlewares(request, response, () => {
      const folder = folders.find(one => one === request.url.split('?')[0])
      return folder ? page(request, response, folder) : next()
    })
  return { files, sandbox: createSandbox({ gallery: '/tests/gallery/#/gallery/parts' }), stop: () => vite.close() }
}

async function fromBuild(folder) {
  const { default: sirv } = await import('sirv')
  // Import needs a file URL here, since an absolute Windows path such as C:\x isn't a valid module
  // address.
  const { createSandbox } = await import(pathToFileURL(path.join(folder, 'sandbox/createSandbox.js')).href)
  // Files in /assets/ may be kept for a year (31536000 seconds) without asking again, so their
  // names must change with their content. The others, such as index.html, are checked with the
  // server each time.
  const setHeaders = (response, file) =>
    response.setHeader('cache-control', file.startsWith('/assets/') ? 'max-age=31536000, immutable' : 'no-cache')
  return {
    files: sirv(path.join(folder, 'app'), { gzip: true, brotli: true, setHeaders }),
    sandbox: createSandbox(),
    stop() {},
  }
}

/** Port 0 takes any free port. */
export async function serve({ built, port = 0, https: secure = false }) {
  const server = secure ? https.createServer(await certificate()) : http.createServer()
  const { files, sandbox, stop } = await (built ? fromBuild(built) : fromSources(server))
  server.on('request', (request, response) => {
    const ask = () => sandbox.answer(request, response)
    // the app and the operator's website both have an index.html: the app is at "/", the website at "/index.html"
    if (request.url.startsWith('/index.html')) ask()
    else files(request, response, ask)
  })
  server.on('upgrade', (request, socket, head) => {
    // Other upgrades are left alone: Vite listens on the same server for its own socket.
    if (request.url.startsWith('/mqtt')) sandbox.upgrade(request, socket, head)
  })
  // Listening reports failure as an event, not an exception; this turns it into a rejection that
  // the caller can catch.
  await new Promise((resolve, reject) => server.once('error', reject).listen(port, resolve))

  const scheme = secure ? 'https' : 'http'
  // IPv4 addresses under which other devices, such as a phone, can reach this computer.
  const outside = Object.values(os.networkInterfaces())
    .flat()
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
  // localhost is always first. The port is read from the server, because port 0 becomes a real
  // number only once it listens.
  const addresses = ['localhost', ...outside.map(({ address }) => address)].map(
    host => `${scheme}://${host}:${server.address().port}`,
  )
  return {
    addresses,
    async close() {
      sandbox.close()
      // server.close waits for open connections, so kept-alive ones are cut first; otherwise
      // closing could hang.
      server.closeAllConnections()
      await new Promise(resolve => server.close(resolve))
      await stop()
    },
  }
}
