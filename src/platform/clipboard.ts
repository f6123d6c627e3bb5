import { showToast } from './dialogs'

function copyBySelection(text: string) {
  const field = document.createElement('textarea')
  field.value = text
  field.readOnly = true
  field.style.cssText = 'position: fixed; opacity: 0'
  document.body.append(field)
  field.select()
  const copied = document.execCommand('copy')
  field.remove()
  return copied
}

export async function copyText(text: string) {
  try {
    await navigator.clipboard.writeText(text)
  } catch {
    // browsers have no clipboard without https, and a web view refuses it
    if (!copyBySelection(text)) return showToast('复制失败，请长按文字复制')
  }
  showToast('内容已经复制成功')
}
