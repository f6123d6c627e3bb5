import { useEffect, useState } from 'react'
import { type AppVersion, findAppVersion } from '@/api/system'
import { pages } from '@/constants/pages'
import { EUpdateForce, StorageKeys } from '@/constants/system'
import { useFile } from '@/loading/useFile'
import { appVersion } from '@/platform/device'
import { native } from '@/platform/native'
import type { Page } from '@/platform/pageStack'
import { getStorage, setStorage } from '@/platform/storage'
import { getDateFormat } from '@/utils/dates'
import { isOlderVersion } from '@/utils/versions'
import { findPage } from '../pageRegistry'

const today = () => getDateFormat(0, 'Y-M-D')

/** A version that the driver should change to; nothing on the day of a refusal. */
async function findUpdate() {
  // a browser has the newest version after each reload
  if (!native.bundleId() || getStorage(StorageKeys.UPDATE_ClosePopupTime) === today()) return undefined
  const [version] = (await findAppVersion()).data ?? []
  if (!version || !isOlderVersion(appVersion, version.appVersion)) return undefined
  return version
}

/** Asks once whether there is a newer version. It is offered on the main page; one that is forced on any other, too. */
export function AppUpdateModal({ page }: { page?: Page }) {
  const [version, setVersion] = useState<AppVersion>()
  const dialog = useFile(() => import('./UpdateDialog'), !!version).module
  useEffect(() => {
    findUpdate().then(setVersion, () => undefined)
  }, [])

  function close() {
    setStorage(StorageKeys.UPDATE_ClosePopupTime, today())
    setVersion(undefined)
  }

  if (!version || !dialog || !page) return null
  const isForced = version.updateStatus === EUpdateForce.mandatory
  const mayShow = isForced ? !findPage(page.path)?.config.movesMachine : page.path === pages.main()
  return mayShow && <dialog.UpdateDialog update={version} onClose={close} />
}
