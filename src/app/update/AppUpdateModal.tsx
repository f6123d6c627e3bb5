/*
 * Looks for a newer app version once after mounting, and offers it on a page that allows it. The
 * dialog's code is fetched only when there is something to offer. A failed check shows nothing.
 */
import { useEffect, useState } from 'react'
import { type AppVersion, findAppVersion } from '@/api/system'
import { pages } from '@/constants/pages'
import { EUpdateForce, StorageKeys } from '@/constants/system'
import { useModule } from '@/loading/useModule'
import { appVersion } from '@/platform/device'
import { native } from '@/platform/native'
import type { Page } from '@/platform/pageStack'
import { getStorage, setStorage } from '@/platform/storage'
import { getDateFormat } from '@/utils/dates'
import { isOlderVersion } from '@/utils/versions'
import { holdsMachine } from '../pageRegistry'

const today = () => getDateFormat(0, 'Y-M-D')

/** Undefined for the rest of the day on which the driver has refused. */
async function findUpdate() {
  // a browser gets the newest version with each reload
  if (!native.bundleId() || getStorage(StorageKeys.UPDATE_ClosePopupTime) === today()) return undefined
  // Only the first version of the answer counts, and an empty list offers nothing.
  const [version] = (await findAppVersion()).data ?? []
  if (!version || !isOlderVersion(appVersion, version.appVersion)) return undefined
  return version
}

export function AppUpdateModal({ page }: { page?: Page }) {
  const [version, setVersion] = useState<AppVersion>()
  const dialog = useModule(() => import('./UpdateDialog'), !!version).module
  useEffect(() => {
    findUpdate().then(setVersion, () => undefined)
  }, [])

  function close() {
    setStorage(StorageKeys.UPDATE_ClosePopupTime, today())
    setVersion(undefined)
  }

  if (!version || !dialog || !page) return null
  const isForced = version.updateStatus === EUpdateForce.mandatory
  // A forced update may appear on any page that doesn't hold a machine, an optional one only on
  // the main page. The found version stays in state, so the dialog can still come up after a later
  // change of page.
  const mayShow = isForced ? !holdsMachine(page) : page.path === pages.main()
  return mayShow && <dialog.UpdateDialog update={version} onClose={close} />
}
