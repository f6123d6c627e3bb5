/*
 * Builds a customer service chat that runs wholly in the browser: what the driver sends is added
 * to the page, and no request is made.
 */
import { html } from '../desk/html'
import { webPage } from './layout'

/**
 * Without a name the greeting falls back to 您, and without a source the line above it is left out.
 * The script answers each message with the same text after 700 ms and ignores a message of spaces
 * only. Typed text is set through `textContent`, so markup in it is shown as plain characters.
 */
export const chatPage = (name: string, source: string) =>
  webPage(
    '在线客服',
    `<style>
      body { background: #f3f4f6; padding-bottom: 90px }
      main small { display: block; text-align: center }
      .said { max-width: 82%; margin: 12px 0; padding: 10px 14px; border-radius: 4px 14px 14px; background: #fff; width: fit-content }
      .mine { margin-left: auto; border-radius: 14px 4px 14px 14px; background: #ffe98a }
      form { position: fixed; left: 0; right: 0; bottom: 0; display: flex; gap: 8px; padding: 10px 14px 18px; background: #fff }
      form input { margin: 0 }
      form button { width: 84px; margin: 0 }
    </style>
    <main>${source && html`<small>来自${source}</small>`}${html`<p class="said">${name || '您'}好，这里是Vandrel在线客服，请问有什么可以帮您？</p>`}</main>
    <form><input name="text" placeholder="请输入您的问题" aria-label="您的问题" autocomplete="off"><button>发送</button></form>
    <script>
      const say = (text, mine) => {
        const line = document.createElement('p')
        line.className = mine ? 'said mine' : 'said'
        line.textContent = text
        document.querySelector('main').append(line)
        line.scrollIntoView({ behavior: 'smooth' })
      }
      document.querySelector('form').onsubmit = event => {
        event.preventDefault()
        const { text } = event.target.elements
        if (!text.value.trim()) return
        say(text.value, true)
        text.value = ''
        setTimeout(() => say('已收到，客服会尽快回复您。洗车过程中如遇紧急情况，请按下机器旁的红色急停按钮。'), 700)
      }
    </script>`,
  )
