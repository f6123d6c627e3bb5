import type { Hono } from 'hono'
import { deskPage } from './deskPage'
import { type Fields, fieldset } from './fields'
import { panelsOf } from './groups'
import { html, table } from './html'
import { checkInput, known, WrongInput } from './input'

interface Switch {
  /** Of its button below the panel. Without it, the panel's own view has buttons for the switch. */
  label?: string
  fields?: Fields
  /** A text that it returns is shown beside the button. */
  run: (input: Record<string, string>) => unknown
}

export interface Panel {
  title: string
  state: () => unknown
  /** How the desk draws the panel, given the app's address. Without it, the state is shown as a table. */
  view?: (origin: string) => string
  switches?: Record<string, Switch>
}

const ALWAYS = 'clock'

const readInput = async (request: Request): Promise<Record<string, string>> => {
  const text = await request.text()
  if (!text) return {}
  const values = text.startsWith('{') ? Object.entries(JSON.parse(text)) : [...new URLSearchParams(text)]
  return Object.fromEntries(values.map(([name, value]) => [name, String(value ?? '')]))
}

const drawSwitch = (panel: string, name: string, { label, fields = {} }: Switch) =>
  label ? `<form action="/sandbox/${panel}/${name}">${fieldset(fields)}${html`<button>${label}</button>`}</form>` : ''

const drawSwitches = (name: string, { switches = {} }: Panel) =>
  Object.entries(switches)
    .map(([key, one]) => drawSwitch(name, key, one))
    .join('')

/** The desk is at /sandbox, its state as JSON at /sandbox/state. A POST to /sandbox/PANEL/SWITCH turns a switch. */
export function createDesk(app: Hono, gallery?: string) {
  const panels = new Map<string, Panel>()

  function draw(name: string, origin: string) {
    const panel = panels.get(name) as Panel
    const body = panel.view?.(origin) ?? table(panel.state())
    return { name, title: panel.title, body, switches: drawSwitches(name, panel) }
  }

  app.get('/sandbox', context => context.html(deskPage(drawSwitches(ALWAYS, panels.get(ALWAYS) as Panel), gallery)))
  app.get('/sandbox/panels', context => {
    const { origin } = new URL(context.req.url)
    const others = [...panels.keys()].filter(name => name !== ALWAYS)
    return context.json(panelsOf(context.req.query('group') ?? '', others).map(name => draw(name, origin)))
  })
  app.get('/sandbox/state', context =>
    context.json(Object.fromEntries([...panels].map(([name, panel]) => [name, panel.state()]))),
  )
  app.post('/sandbox/:panel/:switch', async context => {
    const { panel, switch: name } = context.req.param()
    const input = await readInput(context.req.raw)
    try {
      const { fields = {}, run } = known(panels.get(panel)?.switches?.[name], `${panel}/${name}`)
      checkInput(fields, input)
      return context.json({ result: (await run(input)) ?? null })
    } catch (error) {
      if (error instanceof WrongInput) return context.json({ error: error.message }, 400)
      throw error
    }
  })

  return {
    addPanel: (name: string, panel: Panel) => void panels.set(name, panel),
  }
}

export type Desk = ReturnType<typeof createDesk>
