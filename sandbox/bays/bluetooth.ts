/*
 * Plays the phone's Bluetooth over HTTP: a list of names in reach, a stream of frames for a
 * connection and a route for written commands. The shared air object decides what is in reach, and
 * the links map remembers how to end the open streams. Controllers do the real work, as this code
 * only passes lines to them and data back.
 */
import type { Hono } from 'hono'
import { streamSSE } from 'hono/streaming'
import type { AreaWash } from './areaWash'
import type { Bay } from './bays'

interface Controller {
  bay: Bay
  areaWash: AreaWash
}

export function addBluetooth(app: Hono, controllers: Controller[]) {
  const air = {
    phone: 'on' as 'on' | 'off' | 'none' | 'refused',
    silent: new Set<string>(),
    /** How many of the next commands get lost. */
    lostWrites: 0,
  }
  // By hardware code, the functions that end its open streams. A bay counts as linked while its
  // set has entries.
  const links = new Map<string, Set<() => void>>()
  const received: string[] = []

  const inReach = () => (air.phone === 'on' ? controllers.filter(({ bay }) => !air.silent.has(bay.hardwareCode)) : [])
  const find = (name: string) => inReach().find(({ bay }) => bay.hardwareCode === name)

  app.get('/phone/bluetooth', context =>
    context.json({ state: air.phone, names: inReach().map(({ bay }) => bay.hardwareCode) }),
  )

  /** The connection lasts as long as this request. */
  app.get('/phone/bluetooth/:name/frames', context => {
    const controller = find(context.req.param('name'))
    if (!controller) return context.notFound()
    const { hardwareCode } = controller.bay
    return streamSSE(context, async stream => {
      // Awaited before listening starts, so the connected event comes ahead of the first frame.
      await stream.writeSSE({ event: 'connected', data: hardwareCode })
      const stop = controller.areaWash.listen(data => void stream.writeSSE({ data }))
      const own = links.get(hardwareCode) ?? new Set()
      links.set(hardwareCode, own)
      // Keeps the stream open until cut or the client's abort resolves the promise; a second call
      // of resolve does nothing.
      await new Promise<void>(resolve => {
        own.add(resolve)
        stream.onAbort(resolve)
      })
      stop()
      own.clear()
    })
  })

  app.post('/phone/bluetooth/:name/write', async context => {
    const controller = find(context.req.param('name'))
    if (!controller) return context.notFound()
    const line = await context.req.text()
    // Only lines with start or pause use up a loss. With lostWrites at 1, the first start gets a
    // 503 and the next one arrives.
    if (air.lostWrites > 0 && /start|pause/.test(line)) {
      air.lostWrites--
      return context.text('lost', 503)
    }
    received.unshift(line.trim())
    // The newest command is first, so the cut drops the oldest. Without the minimum, a shorter
    // list would be stretched to 40 with holes.
    received.length = Math.min(received.length, 40)
    controller.areaWash.receive(line)
    return context.body(null, 204)
  })

  return {
    air,
    received,
    isLinked: ({ hardwareCode }: Bay) => !!links.get(hardwareCode)?.size,
    cut({ hardwareCode }: Bay) {
      for (const end of links.get(hardwareCode) ?? []) end()
    },
  }
}

export type BayBluetooth = ReturnType<typeof addBluetooth>
