import { useEffect } from 'react'
import { useStore } from 'zustand'
import { PurchaseWatch } from '@/buying/payment/PurchaseWatch'
import { loadInBackground } from '@/components/lazy/lazyModule'
import { PicturePreview } from '@/components/pictures/PicturePreview'
import { pageStack, topPage } from '@/platform/pageStack'
import { Dialogs } from './Dialogs'
import { DriverChange } from './DriverChange'
import { OverlayHost } from './OverlayHost'
import { PageFrame } from './page/PageFrame'
import { pagesFrom } from './pageRegistry'
import { AppUpdateModal } from './update/AppUpdateModal'
import { useDuties } from './useDuties'

/** In milliseconds; the first screen is complete by then. */
const FIRST_SCREEN = 3000

export function AppRoot() {
  const pages = useStore(pageStack, state => state.pages)
  useDuties()
  useEffect(() => {
    const later = setTimeout(() => loadInBackground(pagesFrom(topPage()?.path ?? '')), FIRST_SCREEN)
    return () => clearTimeout(later)
  }, [])
  return (
    <>
      {pages.map(page => (
        <PageFrame key={page.key} page={page} />
      ))}
      <PurchaseWatch />
      <AppUpdateModal page={pages.at(-1)} />
      <PicturePreview />
      <Dialogs />
      <OverlayHost />
      <DriverChange page={pages.at(-1)} />
    </>
  )
}
