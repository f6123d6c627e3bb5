import { useEffect } from 'react'
import { useStore } from 'zustand'
import { PicturePreview } from '@/components/pictures/PicturePreview'
import { pageStack } from '@/platform/pageStack'
import { Dialogs } from './Dialogs'
import { OverlayHost } from './OverlayHost'
import { PageFrame } from './page/PageFrame'
import { loadPagesInBackground } from './pageRegistry'

/** Long enough for the first screen to stand. */
const FIRST_SCREEN = 1200

export function AppRoot() {
  const pages = useStore(pageStack, state => state.pages)
  useEffect(() => {
    const later = setTimeout(loadPagesInBackground, FIRST_SCREEN)
    return () => clearTimeout(later)
  }, [])
  return (
    <>
      {pages.map(page => (
        <PageFrame key={page.key} page={page} />
      ))}
      <PicturePreview />
      <Dialogs />
      <OverlayHost />
    </>
  )
}
