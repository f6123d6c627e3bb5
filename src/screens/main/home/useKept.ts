import { useState } from 'react'

/** The last thing that was there, so that a new question doesn't empty the screen. */
export function useKept<Data>(data: Data | undefined) {
  const [kept, keep] = useState(data)
  if (data !== undefined && data !== kept) keep(data)
  return data ?? kept
}
