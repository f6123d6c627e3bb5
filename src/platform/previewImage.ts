/*
 * Holds the previewed urls and the start index in a shared store, which previewImage fills and
 * closePreview empties.
 */
import { createStore } from 'zustand/vanilla'

export const previews = createStore<{ urls: string[]; start: number }>(() => ({ urls: [], start: 0 }))

export function previewImage({ urls, current }: { urls: string[]; current: string }) {
  // With urls a, b, c and current b, start is 1; a repeated url counts at its first place.
  const start = urls.indexOf(current)
  if (start < 0) throw new Error('previewImage: current is none of the urls')
  previews.setState({ urls, start })
}

export const closePreview = () => previews.setState({ urls: [], start: 0 })
