import { useState } from 'react'

/** Keeps the last data while new data is being loaded, so that the screen doesn't become empty. */
export function useKept<Data>(data: Data | undefined) {
  const [kept, keep] = useState(data)
  if (data !== undefined && data !== kept) keep(data)
  return data ?? kept
}
