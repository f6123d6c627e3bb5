/*
 * Mounts a sheet in a React root of its own and resolves with the outcome it is closed with.
 */
import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'

export const openSheet = <Outcome,>(draw: (close: (outcome: Outcome) => void) => ReactNode) =>
  new Promise<Outcome>(resolve => {
    const place = document.createElement('div')
    document.body.append(place)
    const root = createRoot(place)
    root.render(
      draw(outcome => {
        // Cleared away before the caller goes on.
        root.unmount()
        place.remove()
        resolve(outcome)
      }),
    )
  })
