import { useState } from 'react'
import { failureText } from '@/api/answer'
import { showLoading, showToast } from '@/platform/dialogs'
import { useClosePage } from '@/platform/page'

interface SaveOptions {
  /** Text of the overlay; without it there is none. */
  loading?: string
  /** What the overlay still waits for on the page below. */
  refresh?: () => Promise<unknown>
  /** The page stays open. */
  stay?: boolean
}

/** Runs a change, then closes the page. What went wrong is told, and the driver may try again. */
export function useSave() {
  const [saving, setSaving] = useState(false)
  const closePage = useClosePage()

  async function save(change: () => Promise<unknown>, { loading, refresh, stay }: SaveOptions = {}) {
    if (saving) return
    setSaving(true)
    const wait = (work: () => Promise<unknown>) => work().finally(loading ? showLoading(loading) : undefined)
    try {
      await wait(change)
      if (!stay) closePage()
      if (refresh) await wait(refresh)
    } catch (failure) {
      showToast(failureText(failure))
    }
    setSaving(false)
  }
  return { saving, save }
}
