import { useEffect } from 'react'
import { failureText } from '@/api/answer'
import { showToast } from '@/platform/dialogs'

/** For a load whose failure has no place on the page. */
export function useFailureToast(failure: unknown) {
  useEffect(() => {
    if (failure) showToast(failureText(failure))
  }, [failure])
}
