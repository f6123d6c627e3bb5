import { showToast } from './dialogs'

/** For addresses without https, where browsers offer no clipboard. */
function copyBySelection(text: string) {
  const field = document.createElement('textarea')
  field.value = text
  field.readOnly = true
  field.style.cssText = 'position: fixed; opacity: 0'
  document.body.append(field)
  field.select()
  const copied = document.execCommand('copy')
  field.remove()
  if (!copied) throw new Error('no clipboard')
}

export async function copyText(text: string) {
  try {
    if (navigator.clipboard) await navigator.clipboard.writeText(text)
    else copyBySelection(text)
    showToast('内容已经复制成功')
  } catch {
    showToast('复制失败，请长按文字复制')
  }
}
