/*
 * Gives the sandbox's web pages their common frame, style and script. `webPage` puts the script
 * before the body, so a page's own scripts can use `send`, `act` and `call`. The first two post
 * messages to the parent window, and `call` talks to the service with the token the app keeps in
 * `localStorage`. `linkFrom` completes links to such pages and leaves the app's own paths alone.
 */
import type { Context } from 'hono'
import { html } from '../desk/html'

/**
 * `call` sends a GET without a body and a POST with one. The stored token is JSON text, so the
 * fallback is a quoted empty string, which `JSON.parse` accepts. The `framed` class is set before
 * the body is read, so the heading does not flash up first.
 */
const script = `
  const send = message => parent.postMessage(JSON.stringify(message), '*')
  const act = (functionName, data) => send({ functionName, data })
  const call = async (path, body) => {
    const headers = { accesstoken: JSON.parse(localStorage.getItem('accessToken') || '""') }
    const answer = await fetch(path, { headers, ...(body && { method: 'POST', body: JSON.stringify(body) }) })
    return answer.json()
  }
  // the app's header already names the page
  if (parent !== self) document.documentElement.className = 'framed'
  addEventListener('pageshow', () => send({ webPage: { title: document.title } }))
`

/**
 * In a frame, headings with the class `name` are hidden. A heading that must stay visible there
 * goes without it.
 */
const style = `
  * { box-sizing: border-box }
  body { margin: 0; padding: 20px 18px 40px; font: 15px/1.7 -apple-system, "PingFang SC", "Noto Sans CJK SC", sans-serif; color: #333; background: #fff }
  h1 { margin: 0 0 12px; font-size: 20px; line-height: 1.4 }
  .framed .name { display: none }
  h2 { margin: 24px 0 6px; font-size: 16px }
  p { margin: 0 0 10px }
  button, .button { display: block; width: 100%; min-height: 46px; margin: 10px 0; padding: 10px 14px; border: 0; border-radius: 23px; background: #fce032; color: #222; font: inherit; font-weight: 600; text-align: center; text-decoration: none }
  button.plain { background: #f2f3f5; font-weight: 400 }
  input { width: 100%; height: 46px; padding: 0 14px; border: 1px solid #dcdfe3; border-radius: 10px; font: inherit; user-select: text }
  small { color: #6b7075 }
  form input { margin-bottom: 10px }
  [role=alert] { color: #d03a1f }
  [role=status] { color: #1a7f37 }
`

/**
 * The title goes through `html`, but the body is inserted as it stands, so callers have to prepare
 * any outside values in it themselves.
 */
export const webPage = (title: string, body: string) =>
  `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">${html`<title>${title}</title>`}<style>${style}</style><script>${script}</script><body>${body}`

/** The app opens its own pages by path, but the operator's web pages only by their whole address. */
export const linkFrom = ({ req }: Context, link: string) =>
  link.endsWith('.html') ? new URL(link, req.url).href : link
