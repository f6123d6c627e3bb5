/** Redraws the panels every second, but never one that is being typed in. */
export const deskPage = (gallery?: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>沙盒</title>
<style>
  body { margin: 0 auto; max-width: 1100px; padding: 16px; font: 14px/1.5 system-ui, "Noto Sans CJK SC", sans-serif; color: #222; background: #eef0f2; }
  h1 { font-size: 20px; }
  section { margin: 0 0 16px; padding: 12px 16px 16px; border-radius: 10px; background: #fff; overflow-x: auto; }
  h2 { margin: 0 0 8px; font-size: 16px; }
  table { border-collapse: collapse; font-size: 13px; }
  th, td { padding: 4px 10px 4px 0; text-align: left; vertical-align: top; border-top: 1px solid #eee; max-width: 420px; overflow-wrap: anywhere; }
  th { color: #667; font-weight: 500; white-space: nowrap; }
  form { display: inline-flex; flex-wrap: wrap; gap: 6px; margin: 10px 14px 0 0; }
  input { width: 130px; padding: 6px 8px; border: 1px solid #ccd; border-radius: 6px; font: inherit; }
  button { padding: 6px 12px; border: 0; border-radius: 6px; background: #ffd500; font: inherit; white-space: nowrap; cursor: pointer; }
  main { display: flex; flex-direction: column; }
  main > section { min-width: 0; }
  #machines { order: -2; }
  #clock { order: -1; }
  .machines { display: grid; grid-template-columns: repeat(auto-fill, minmax(min(100%, 480px), 1fr)); gap: 12px; }
  .machines article { display: flex; flex-wrap: wrap; gap: 4px 16px; padding: 12px; border: 1px solid #e2e6ea; border-radius: 10px; }
  .machines article > div { flex: 1 1 240px; }
  .codes { display: flex; flex-wrap: wrap; gap: 12px 24px; margin: 16px 0 0; font-size: 13px; text-align: center; }
  .code svg { display: block; width: 150px; height: 150px; }
  .machines h3 { margin: 2px 0; font-size: 15px; }
  .machines p { margin: 0 0 6px; color: #556; font-size: 13px; }
  .machines form { display: flex; align-items: center; gap: 4px; margin: 4px 0 0; }
  .machines form b { flex: 0 0 72px; color: #667; font-size: 12px; font-weight: 500; }
  .machines form button { padding: 3px 8px; background: #eef0f2; font-size: 12px; }
  .machines form button[aria-pressed=true] { background: #ffd500; }
</style>
<h1>沙盒 <small><a href="/">打开应用</a> · <a href="/sandbox/state">JSON</a>${gallery ? ` · <a href="${gallery}">部件</a>` : ''}</small></h1>
<main></main>
<script type="module">
  const main = document.querySelector('main')
  const drawn = new Map()
  async function draw() {
    const panels = await (await fetch('/sandbox/panels')).json()
    for (const { name, title, body, switches } of panels) {
      let section = document.getElementById(name)
      if (!section) {
        section = document.createElement('section')
        section.id = name
        section.innerHTML = '<h2></h2><div></div><nav></nav>'
        section.querySelector('h2').textContent = title
        section.querySelector('nav').innerHTML = switches
        main.append(section)
      }
      if (drawn.get(name) === body || section.querySelector('div').contains(document.activeElement)) continue
      section.querySelector('div').innerHTML = body
      drawn.set(name, body)
    }
  }
  addEventListener('submit', async event => {
    event.preventDefault()
    document.activeElement.blur()
    await fetch(event.target.action, { method: 'POST', body: new URLSearchParams(new FormData(event.target, event.submitter)) })
    draw()
  })
  draw()
  setInterval(draw, 1000)
</script>
`
