import { createStore } from 'zustand/vanilla'
import { pageStack, topPage } from './pageStack'

export interface ModalChoice {
  confirm: boolean
  cancel: boolean
  /** The driver closed the dialog without pressing a button. */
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
  /** A page that may move a machine shows this as a toast, because a dialog would cover the stop button. */
  passes?: boolean
  success?: (choice: ModalChoice) => void
  complete?: (choice: ModalChoice) => void
}

interface Toast {
  text: string
  succeeded?: boolean
}

interface Overlay {
  text: string
  detail?: string
  page?: number
}

interface Dialogs {
  modals: (ModalOptions & { key: number })[]
  toast?: Toast
  overlays: Overlay[]
}

export const dialogs = createStore<Dialogs>(() => ({ modals: [], overlays: [] }))

let lastKey = 0
let toastEnds: ReturnType<typeof setTimeout>

export function showModal(options: string | ModalOptions) {
  const given = typeof options === 'string' ? { content: options, showCancel: false } : options
  const modal = { title: '提示', content: '', confirmText: '确定', showCancel: true, ...given, key: ++lastKey }
  // a toast usually announces what the dialog now explains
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

/** Stays until the returned function is called or the page closes. */
export function showLoading(text = '加载中...', detail?: string) {
  const overlay: Overlay = { text, detail, page: topPage()?.key }
  dialogs.setState(({ overlays }) => ({ overlays: [...overlays, overlay] }))
  return () => keepOverlays(one => one !== overlay)
}

pageStack.subscribe(({ pages }) => {
  if (dialogs.getState().overlays.length > 0)
    keepOverlays(({ page }) => page === undefined || pages.some(({ key }) => key === page))
})
