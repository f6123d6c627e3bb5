import type { Hono } from 'hono'
import { deskPage } from './deskPage'
import { html, table } from './html'

export interface Switch {
  /** Of its button under the panel; without one, the panel's view has the buttons. */
  label?: string
  /** Inputs beside the button, with what they hold at first. */
  fields?: Record<string, string>
  run: (input: Record<string, string>) => unknown
}

export interface Panel {
  title: string
  /** What the panel shows, for the tests to read. */
  state: () => unknown
  /** How the desk draws it, given the app's address; as a table when absent. */
  view?: (origin: string) => string
  switches?: Record<string, Switch>
}

const readInput = async (request: Request): Promise<Record<string, string>> => {
  const text = await request.text()
  if (!text) return {}
  return text.startsWith('{') ? JSON.parse(text) : Object.fromEntries(new URLSearchParams(text))
}

const drawSwitch = (panel: string, name: string, { label, fields = {} }: Switch) =>
  label &&
  `<form action="/sandbox/${panel}/${name}">${Object.entries(fields)
    .map(
      ([field, value]) => html`<input name="${field}" value="${value}" placeholder="${field}" aria-label="${field}">`,
    )
    .join('')}${html`<button>${label}</button></form>`}`

/** The sandbox's desk: shows its state at /sandbox and, as JSON, at /sandbox/state; each switch is one POST. */
export function createDesk(app: Hono, gallery?: string) {
  const panels = new Map<string, Panel>()

  const draw = (origin: string) =>
    [...panels].map(([name, panel]) => ({
      name,
      title: panel.title,
      body: panel.view?.(origin) ?? table(panel.state()),
      switches: Object.entries(panel.switches ?? {})
        .map(([key, one]) => drawSwitch(name, key, one) ?? '')
        .join(''),
    }))

  app.get('/sandbox', context => context.html(deskPage(gallery)))
  app.get('/sandbox/panels', context => context.json(draw(new URL(context.req.url).origin)))
  app.get('/sandbox/state', context =>
    context.json(Object.fromEntries([...panels].map(([name, panel]) => [name, panel.state()]))),
  )
  app.post('/sandbox/:panel/:switch', async context => {
    const { panel, switch: name } = context.req.param()
    const found = panels.get(panel)?.switches?.[name]
    if (!found) return context.json({ error: 'no such switch' }, 404)
    return context.json({ result: (await found.run(await readInput(context.req.raw))) ?? null })
  })

  return {
    addPanel: (name: string, panel: Panel) => void panels.set(name, panel),
  }
}

export type Desk = ReturnType<typeof createDesk>
