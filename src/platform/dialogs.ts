import { createStore } from 'zustand/vanilla'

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
  success?: (choice: ModalChoice) => void
  complete?: (choice: ModalChoice) => void
}

/** The toast and the loading overlay share this one slot. */
export type Notice = { kind: 'toast' | 'loading'; text: string; detail?: string; succeeded?: boolean }

interface Dialogs {
  modals: (ModalOptions & { key: number })[]
  notice?: Notice
}

export const dialogs = createStore<Dialogs>(() => ({ modals: [] }))

let lastKey = 0
let toastEnds: ReturnType<typeof setTimeout>

export function showModal(options: string | ModalOptions) {
  const given = typeof options === 'string' ? { content: options, showCancel: false } : options
  const modal = { title: '提示', content: '', confirmText: '确定', showCancel: true, ...given, key: ++lastKey }
  dialogs.setState(({ modals }) => ({ modals: [...modals, modal] }))
}

export function answerModal(key: number, choice: ModalChoice) {
  const modal = dialogs.getState().modals.find(one => one.key === key)
  if (!modal) return
  dialogs.setState(({ modals }) => ({ modals: modals.filter(one => one !== modal) }))
  modal.success?.(choice)
  modal.complete?.(choice)
}

const showNotice = (notice?: Notice) => {
  clearTimeout(toastEnds)
  dialogs.setState({ notice })
}

interface ToastOptions {
  /** Milliseconds. */
  duration?: number
  /** Shows a tick above the text. */
  succeeded?: boolean
}

export function showToast(text?: string, { duration = 1500, succeeded }: ToastOptions = {}) {
  if (!text) return
  showNotice({ kind: 'toast', text, succeeded })
  toastEnds = setTimeout(showNotice, duration)
}

/** The detail tells what the driver can expect meanwhile. */
export const showLoading = (text = '加载中...', detail?: string) => showNotice({ kind: 'loading', text, detail })

/** Ends the overlay and leaves a toast alone. */
export const endLoading = () => dialogs.getState().notice?.kind === 'loading' && showNotice()

/** Also removes a toast: hide the overlay first, then show the toast. */
export const hideLoading = () => showNotice()
