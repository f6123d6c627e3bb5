import { createStore } from 'zustand/vanilla'
import { pageStack, topPage } from './pageStack'

export interface ModalChoice {
  confirm: boolean
  cancel: boolean
  /** Closed without a button. */
  dismissed?: boolean
}

export interface ModalOptions {
  title?: string
  content?: string
  showCancel?: boolean
  cancelText?: string
  cancelColor?: string
  confirmText?: string
  confirmColor?: string
  /** News that asks nothing: it passes by on a page whose stop button it would cover. */
  passes?: boolean
  success?: (choice: ModalChoice) => void
  complete?: (choice: ModalChoice) => void
}

interface Toast {
  text: string
  /** Shows a tick above the text. */
  succeeded?: boolean
}

interface Overlay {
  text: string
  detail?: string
  /** The page that was on top when it opened. */
  page?: number
}

interface Dialogs {
  modals: (ModalOptions & { key: number })[]
  toast?: Toast
  /** The newest one shows. */
  overlays: Overlay[]
}

export const dialogs = createStore<Dialogs>(() => ({ modals: [], overlays: [] }))

let lastKey = 0
let toastEnds: ReturnType<typeof setTimeout>

/** What it gives back takes the dialog away unanswered. */
export function showModal(options: string | ModalOptions) {
  const given = typeof options === 'string' ? { content: options, showCancel: false } : options
  const modal = { title: '提示', content: '', confirmText: '确定', showCancel: true, ...given, key: ++lastKey }
  // what a toast has just said is what most dialogs explain
  endToast()
  dialogs.setState(({ modals }) => ({ modals: [...modals, modal] }))
  return () => dialogs.setState(({ modals }) => ({ modals: modals.filter(one => one !== modal) }))
}

export function answerModal(key: number, choice: ModalChoice) {
  const modal = dialogs.getState().modals.find(one => one.key === key)
  if (!modal) return
  dialogs.setState(({ modals }) => ({ modals: modals.filter(one => one !== modal) }))
  modal.success?.(choice)
  modal.complete?.(choice)
}

interface ToastOptions extends Omit<Toast, 'text'> {
  /** Milliseconds. */
  duration?: number
}

function endToast() {
  clearTimeout(toastEnds)
  dialogs.setState({ toast: undefined })
}

export function showToast(text?: string, { duration = 1500, succeeded }: ToastOptions = {}) {
  if (!text) return
  endToast()
  dialogs.setState({ toast: { text, succeeded } })
  toastEnds = setTimeout(endToast, duration)
}

const keepOverlays = (isKept: (overlay: Overlay) => boolean) =>
  dialogs.setState(({ overlays }) => ({ overlays: overlays.filter(isKept) }))

/**
 * Says that the driver has to wait, until the function that it gives back is called or the page closes. The detail tells
 * what they can expect meanwhile.
 */
export function showLoading(text = '加载中...', detail?: string) {
  const overlay: Overlay = { text, detail, page: topPage()?.key }
  dialogs.setState(({ overlays }) => ({ overlays: [...overlays, overlay] }))
  return () => keepOverlays(one => one !== overlay)
}

pageStack.subscribe(({ pages }) => {
  if (dialogs.getState().overlays.length > 0)
    keepOverlays(({ page }) => page === undefined || pages.some(({ key }) => key === page))
})
