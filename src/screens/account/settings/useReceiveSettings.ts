/*
 * Loads the message categories together with the driver's receive settings, and changes them
 * through the service. Accepted changes are laid over the loaded data in a map by category id, so
 * nothing has to be loaded again after a switch.
 */
import { useState } from 'react'
import { dataOf, failureText, listOf } from '@/api/answer'
import {
  getAppMsgReceiveStatusApi,
  getMsgCategoryByTargetApplicationApi,
  type MessageCategory,
  setAppMsgReceiveApi,
} from '@/api/messageCentre'
import { type Id, sameId } from '@/api/records'
import { useLoad } from '@/loading/useLoad'
import { activeCategories } from '@/models/messageCategories'
import { showToast } from '@/platform/dialogs'
import { requestNotificationsPermission } from '@/platform/permissions'
import { setStorage } from '@/platform/storage'

export const MASTER = 'all'

async function load() {
  const [categories, settings] = await Promise.all([
    listOf(getMsgCategoryByTargetApplicationApi()),
    listOf(getAppMsgReceiveStatusApi()),
  ])
  return {
    categories: activeCategories(categories),
    received: settings.filter(({ status }) => status).map(({ msgCategoryBusinessTypesId: id }) => id),
  }
}

async function askPhone() {
  const answer = await requestNotificationsPermission(['alert', 'sound'])
  setStorage('SETTING_NotificationStatus', answer?.status === 'granted' ? 'YES' : 'NO')
}

/** A switch changes only after the service has accepted the change. */
export function useReceiveSettings() {
  const { data, failed, failure, reload } = useLoad('settings', load)
  const [changes, setChanges] = useState(new Map<Id, boolean>())
  /** This switch stays on when the driver turns off the last category by itself. */
  const [master, setMaster] = useState<boolean>()
  const [busy, setBusy] = useState<Id[]>([])

  async function change(name: Id, categories: MessageCategory[], isOn: boolean) {
    // A switch whose change is still running ignores further taps, while other switches may run at
    // the same time.
    if (busy.includes(name)) return
    // Not awaited: the service gets the change whatever the phone answers.
    if (isOn) askPhone()
    setBusy(known => [...known, name])
    const status = isOn ? 1 : 0
    try {
      await dataOf(setAppMsgReceiveApi(categories.map(({ id }) => ({ msgCategoryBusinessTypesId: id, status }))))
      // Built from the latest map, so two changes that end close together keep each other's
      // entries.
      setChanges(known => new Map([...known, ...categories.map(({ id }) => [id, isOn] as const)]))
      // Turning on a single category turns the master switch on as well.
      if (isOn || name === MASTER) setMaster(isOn)
    } catch (failure) {
      showToast(failureText(failure))
    }
    setBusy(known => known.filter(one => one !== name))
  }

  // A failed reload doesn't count as a failure while earlier data can still be shown.
  return {
    categories: data?.categories,
    failed: failed && !data,
    failure,
    reload,
    // A change made here outranks the loaded state. `??` lets a stored `false` stand, where `||`
    // would fall back to the loaded `true`.
    isOn: ({ id }: MessageCategory) => changes.get(id) ?? !!data?.received.some(one => sameId(one, id)),
    isAnyOn: master ?? !!data?.received.length,
    busy,
    change,
  }
}
