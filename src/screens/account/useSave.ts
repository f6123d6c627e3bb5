import { useState } from 'react'
import { failureText } from '@/api/answer'
import { showLoading, showToast } from '@/platform/dialogs'
import { useClosePage } from '@/platform/page'

interface SaveOptions {
  loading?: string
  /** Reads the changed data for the page below, while the overlay is still shown. */
  refresh?: () => Promise<unknown>
  stay?: boolean
}

/** Closes the page after a successful change, unless `stay` is set. After a failure the driver can try again. */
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
