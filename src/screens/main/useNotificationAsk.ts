/*
 * Asks for permission to notify when the component that uses it mounts, and stores the day and the
 * answer to limit later requests.
 */
import { useEffect } from 'react'
import { requestNotificationsPermission } from '@/platform/permissions'
import { getStorage, setStorage } from '@/platform/storage'
import { getDateFormat } from '@/utils/dates'

async function askForNotifications() {
  const today = () => getDateFormat(0, 'YMD')
  const status = getStorage('SETTING_NotificationStatus')
  // A stored NO ends the asking for good, while YES or no status lets it run again on another day.
  if ((status && status !== 'YES') || getStorage('SETTING_NotificationTime') === today()) return
  const answer = await requestNotificationsPermission(['alert', 'sound'])
  // Stored after the answer, so a request that throws leaves no trace and the next mount may ask
  // again.
  setStorage('SETTING_NotificationTime', today())
  setStorage('SETTING_NotificationStatus', answer?.status === 'granted' ? 'YES' : 'NO')
}

export const useNotificationAsk = () => useEffect(() => void askForNotifications(), [])
