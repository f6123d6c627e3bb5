import { useEffect, useState } from 'react'
import { type AppVersion, findAppVersion } from '@/api/system'
import { StorageKeys } from '@/constants/system'
import { appVersion } from '@/platform/device'
import { native } from '@/platform/native'
import { getStorage, setStorage } from '@/platform/storage'
import { getDateFormat } from '@/utils/dates'
import { isOlderVersion } from '@/utils/versions'
import { UpdateDialog } from './UpdateDialog'

const today = () => getDateFormat(0, 'Y-M-D')

/** A version that the driver should change to; nothing on the day of a refusal. */
async function findUpdate() {
  // a browser has the newest version after each reload
  if (!native.bundleId() || getStorage(StorageKeys.UPDATE_ClosePopupTime) === today()) return undefined
  const [current] = (await findAppVersion()).data ?? []
  return current && isOlderVersion(appVersion, current.appVersion) ? current : undefined
}

/** Asks once whether there is a newer version and, if so, offers it. */
export function AppUpdateModal() {
  const [update, setUpdate] = useState<AppVersion>()
  useEffect(() => {
    findUpdate().then(setUpdate, () => undefined)
  }, [])

  function close() {
    setStorage(StorageKeys.UPDATE_ClosePopupTime, today())
    setUpdate(undefined)
  }

  return update && <UpdateDialog update={update} onClose={close} />
}
