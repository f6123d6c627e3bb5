/*
 * Produces a block of styles, markup and script that gives a web page an on-screen keyboard for
 * number plates. The layouts come from the app's own plate helpers and are computed once, when the
 * module loads; the script then carries them as JSON and needs no further request. On focus it
 * draws the keys for the next empty cell, and each tap changes the field and draws them again,
 * since the next cell may need another keyboard. The script relies on a make() function that the
 * page must already have.
 */
import { keyboardFor, keyboardRows, PLATE_CELLS, PLATE_KEYBOARD } from '../../src/utils/plate'

/**
 * Maps each kind of keyboard to its rows of keys. The browser script looks them up with
 * rows[kind], so every kind that keyboardFor returns needs an entry here.
 */
const rows = Object.fromEntries(Object.values(PLATE_KEYBOARD).map(keyboard => [keyboard, keyboardRows(keyboard)]))
/**
 * The kind of keyboard for each cell, counted from 0: with nothing typed, cell 0 decides. A full
 * plate stays on the last cell's keyboard, so its delete key remains in reach. The script treats
 * cell 1 after 使 separately, because that choice depends on what was typed.
 */
const usual = Array.from({ length: PLATE_CELLS }, (_, cell) => keyboardFor(cell))

/** A phone's own keyboard has no keys for provinces. This one opens for fields with `data-plate-field`. */
export const plateKeyboard = `
  <style>
    #keys { position: fixed; inset: auto 0 0; display: grid; gap: 7px; padding: 10px 6px 16px; background: #dfe2e6 }
    #keys[hidden] { display: none }
    #keys div { display: flex; justify-content: center; gap: 5px }
    #keys button { flex: 1; width: auto; max-width: 32px; min-height: 42px; margin: 0; padding: 0; border-radius: 6px; background: #fff; font-weight: 400 }
    #keys button:disabled { color: #b4b9bf; background: #eceef0 }
    #keys button[aria-label] { max-width: 56px }
    #keys .done { max-width: none; min-height: 36px; background: none; color: #1c64c8; text-align: right }
  </style>
  <div id="keys" role="group" aria-label="车牌键盘" hidden></div>
  <script>
    const keys = document.querySelector('#keys')
    const rows = ${JSON.stringify(rows)}
    const drawKeys = field => {
      const typed = field.value
      const cell = Math.min(typed.length, ${PLATE_CELLS - 1})
      const kind = cell === 1 && typed[0] === '使' ? ${keyboardFor(1, '使')} : ${JSON.stringify(usual)}[cell]
      const keyOf = key => {
        const button = make('button', key.delete ? '⌫' : key.value)
        if (key.delete) button.setAttribute('aria-label', '删除')
        button.type = 'button'
        button.disabled = !!key.disabled
        button.onclick = () => {
          field.value = key.delete ? field.value.slice(0, -1) : (field.value + key.value).slice(0, ${PLATE_CELLS})
          drawKeys(field)
        }
        return button
      }
      const done = Object.assign(make('button', '完成'), { className: 'done', type: 'button', onclick: () => field.blur() })
      const lines = [[done], ...rows[kind].map(row => row.map(keyOf))].map(row => {
        const line = make('div', '')
        line.append(...row)
        return line
      })
      keys.replaceChildren(...lines)
    }
    // a tap on a key leaves the field its cursor
    keys.onpointerdown = event => event.preventDefault()
    for (const field of document.querySelectorAll('[data-plate-field]')) {
      field.inputMode = 'none'
      field.onfocus = () => { drawKeys(field); keys.hidden = false }
      field.onblur = () => { keys.hidden = true }
    }
  </script>`
