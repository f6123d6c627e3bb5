/*
 * Builds the desk's page, a fixed frame whose panels are filled in by the script in the browser.
 * The script takes the group from the address's hash, fetches its panels each second and replaces
 * only the bodies that differ from what it last drew. An answer that arrives after the group has
 * changed is dropped. Opened details are found again by their id after a redraw, so each needs a
 * stable one. A panel's switches are drawn once, when its section is made, which keeps what was
 * typed in them.
 */
import { deskStyle } from './deskStyle'
import { groupNames } from './groups'
import { html } from './html'

/** Draws the panels again each second, except for a field in which somebody is typing. */
const script = `
  const main = document.querySelector('main')
  const drawn = new Map()
  const chosen = () => decodeURIComponent(location.hash.slice(1)) || '${groupNames[0]}'

  function sectionOf({ name, title, switches }) {
    const known = document.getElementById(name)
    if (known) return known
    const section = document.createElement('section')
    section.id = name
    section.innerHTML = '<h2></h2><div class="body"></div><div class="switches"></div>'
    section.querySelector('h2').textContent = title
    section.querySelector('.switches').innerHTML = switches
    main.append(section)
    return section
  }
  function show(body, content) {
    const open = [...body.querySelectorAll('details[open]')].map(({ id }) => id)
    body.innerHTML = content
    for (const id of open) document.getElementById(id)?.setAttribute('open', '')
  }
  async function draw() {
    const group = chosen()
    const panels = await (await fetch('/sandbox/panels?group=' + encodeURIComponent(group))).json()
    if (group !== chosen()) return
    for (const panel of panels) {
      const body = sectionOf(panel).querySelector('.body')
      if (drawn.get(panel.name) === panel.body || body.querySelector('input:focus, select:focus')) continue
      show(body, panel.body)
      drawn.set(panel.name, panel.body)
    }
  }
  function choose() {
    main.replaceChildren()
    drawn.clear()
    for (const link of document.querySelectorAll('.groups a'))
      link.toggleAttribute('aria-current', link.textContent === chosen())
    draw()
  }
  addEventListener('hashchange', choose)
  addEventListener('submit', async event => {
    event.preventDefault()
    const { target: form, submitter } = event
    const answer = await fetch(form.action, { method: 'POST', body: new URLSearchParams(new FormData(form, submitter)) })
    const { result, error } = await answer.json()
    form.querySelector('output')?.remove()
    const textContent = error ?? result
    if (typeof textContent === 'string')
      form.append(Object.assign(document.createElement('output'), { textContent, className: error ? 'refused' : '' }))
    draw()
  })
  choose()
  setInterval(draw, 1000)
`

/**
 * `clock` is markup already and goes in as it is. It stands in the header, outside `main`, so
 * changing the group doesn't remove it, and its forms are still sent by the script because that
 * listens for submits on the whole window. The pressed button is sent along with its form, which
 * is how a choice passes its value. A string in the answer is shown beside the button, and any
 * other result shows nothing.
 */
export const deskPage = (clock: string, gallery?: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="/icon.svg">
<title>沙盒</title>
<style>${deskStyle}</style>
<header>
  <div class="bar">
    <h1>沙盒</h1>
    <span>打开应用：<a href="/" target="_blank">本机</a> · <a href="/sandbox/phone/20001" target="_blank">林小满的手机</a> · <a href="/sandbox/phone/20002" target="_blank">周明的手机</a></span>
    <span><a href="/sandbox/state" target="_blank">JSON</a>${gallery ? ` · <a href="${gallery}" target="_blank">部件</a>` : ''}</span>
    <div class="clock">${clock}</div>
  </div>
  <div class="groups">${groupNames.map(name => html`<a href="#${name}">${name}</a>`).join('')}</div>
</header>
<main></main>
<script type="module">${script}</script>
`
