import { FileGone } from './appFiles'
import { showModal, showToast } from './dialogs'
import { reloadApp } from './reloadApp'

export const openAnew = (files?: string[]) => void reloadApp(files).catch(() => showToast('网络异常，请重试'))

export const newVersion = {
  title: '应用已更新',
  action: { text: '重新打开', run: () => openAnew() },
}

let isTold = false

/** For files that work behind the pages: no page has a place to show this. */
export function tellIfGone(failure: unknown): never {
  if (failure instanceof FileGone && !isTold) {
    isTold = true
    const { title: content, action } = newVersion
    const success = ({ confirm }: { confirm: boolean }) => confirm && action.run()
    showModal({ content, confirmText: action.text, cancelText: '关闭', isStillTrue: async () => true, success })
  }
  throw failure
}
