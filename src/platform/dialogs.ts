import { createStore } from 'zustand/vanilla'
import { type Page, pageStack, topPage } from './pageStack'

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
  /** A page that holds a machine shows this as a toast, because a dialog would cover the stop button. */
  passes?: boolean
  /**
   * For a dialog that leads to another page: it waits while the page on top holds a machine. After that, it is shown if
   * this says that it is still true.
   */
  isStillTrue?: () => Promise<boolean>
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

interface Modal extends ModalOptions {
  key: number
}

interface Dialogs {
  modals: Modal[]
  /** Shown once the page on top holds no machine. */
  waiting: Modal[]
  toast?: Toast
  overlays: Overlay[]
}

export const dialogs = createStore<Dialogs>(() => ({ modals: [], waiting: [], overlays: [] }))

let holdsMachine = (_page?: Page) => false

/** The app says on which pages a driver may have to stop a machine now. */
export const connectDialogs = (given: typeof holdsMachine) => {
  holdsMachine = given
}

/** In milliseconds. */
const TIME_TO_READ = 6000

let lastKey = 0
let toastEnds: ReturnType<typeof setTimeout>

const remove = ({ key }: Modal) =>
  dialogs.setState(({ modals, waiting }) => ({
    modals: modals.filter(one => one.key !== key),
    waiting: waiting.filter(one => one.key !== key),
  }))

/** Nothing that can wait or pass lies over the button that stops a machine. */
function uncoverMachine() {
  for (const modal of dialogs.getState().modals) {
    if (modal.passes) {
      answerModal(modal.key, { confirm: false, cancel: false, dismissed: true })
      showToast(modal.content, { duration: TIME_TO_READ })
    } else if (modal.isStillTrue) {
      remove(modal)
      dialogs.setState(({ waiting }) => ({ waiting: [...waiting, modal] }))
    }
  }
}

function open(modal: Modal) {
  dialogs.setState(({ modals }) => ({ modals: [...modals, modal] }))
  if (holdsMachine(topPage())) uncoverMachine()
  // a toast usually announces what the dialog now explains
  if (dialogs.getState().modals.includes(modal)) endToast()
}

async function bringBack(modal: Modal) {
  const isTrue = await modal.isStillTrue?.()
  // the driver may be at a machine again, and the dialog may have been withdrawn
  if (holdsMachine(topPage()) || !dialogs.getState().waiting.includes(modal)) return
  remove(modal)
  if (isTrue) open(modal)
}

export function showModal(options: string | ModalOptions) {
  const given = typeof options === 'string' ? { content: options, showCancel: false } : options
  const modal = { title: '提示', content: '', confirmText: '确定', showCancel: true, ...given, key: ++lastKey }
  open(modal)
  return () => remove(modal)
}

export function answerModal(key: number, choice: ModalChoice) {
  const modal = dialogs.getState().modals.find(one => one.key === key)
  if (!modal) return
  remove(modal)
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

/** What the page on top waits for. */
export const shownOverlay = () => dialogs.getState().overlays.findLast(({ page }) => page === topPage()?.key)

const keepOverlays = (isKept: (overlay: Overlay) => boolean) =>
  dialogs.setState(({ overlays }) => ({ overlays: overlays.filter(isKept) }))

/** Shown on the page that opens it, until the returned function is called. */
export function showLoading(text = '加载中...', detail?: string) {
  const overlay: Overlay = { text, detail, page: topPage()?.key }
  dialogs.setState(({ overlays }) => ({ overlays: [...overlays, overlay] }))
  return () => keepOverlays(one => one !== overlay)
}

pageStack.subscribe(({ pages }, before) => {
  if (dialogs.getState().overlays.length > 0)
    keepOverlays(({ page }) => page === undefined || pages.some(({ key }) => key === page))
  if (holdsMachine(pages.at(-1))) uncoverMachine()
  else if (holdsMachine(before.pages.at(-1))) dialogs.getState().waiting.forEach(bringBack)
})
