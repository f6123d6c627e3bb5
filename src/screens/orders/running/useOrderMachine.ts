/*
 * Follows the machine behind an order. The station is read first, because its boxUid is needed to
 * ask for the current step; the voices need only the device number. Station and voices are asked
 * for every five seconds until they are there, the step every three seconds as long as the wash
 * runs.
 */
import { useRef } from 'react'
import { dataOf, listOf, recordOf, wasRefused } from '@/api/answer'
import { getMicroFactoryInfoAPI, getMicroFactoryVoiceApi } from '@/api/machineInfo'
import { machineWashProcessListAPI } from '@/api/machines'
import { useReading } from '@/loading/useReading'
import { showModal } from '@/platform/dialogs'
import { useIsOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { reportedStep } from './reportedStep'

const UNTIL_KNOWN = 5000
const STEP = 3000

export function useOrderStation(deviceNo: string | undefined) {
  const isOnTop = useIsOnTop()
  // Kept across retries, so that the dialog doesn't come up again every five seconds.
  const told = useRef(false)
  // Only a refusal is worth a dialog, and only while this page is on top; a lost connection is
  // simply tried again. The failure is thrown on in either case, so the reading still counts as
  // failed.
  const { data: station, read } = useReading(() =>
    recordOf(getMicroFactoryInfoAPI({ deviceNo: deviceNo ?? '' })).catch(failure => {
      if (wasRefused(failure) && !told.current && isOnTop()) {
        told.current = true
        showModal({ content: '数据获取异常，请重新扫码尝试', passes: true })
      }
      throw failure
    }),
  )
  usePoll(read, deviceNo && !station ? UNTIL_KNOWN : null, { behind: true })
  return station
}

export function useOrderMachine(deviceNo: string | undefined, isWashing: boolean) {
  const station = useOrderStation(deviceNo)
  const voices = useReading(async () => {
    // The cast holds because read is handed only to a poll that is off while deviceNo is missing.
    const prompts = await listOf(getMicroFactoryVoiceApi({ deviceNo: deviceNo as string }))
    return Object.fromEntries(prompts.map(({ code, voicePath }) => [code, voicePath]))
  })
  // the driver has to hear an alarm, so a lost answer is asked for again
  usePoll(voices.read, deviceNo && !voices.data ? UNTIL_KNOWN : null, { behind: true })
  const box = station?.factoryDevice.boxUid
  // An empty answer counts as a list without points and gives undefined, for which the page shows
  // its general text.
  const { data: step, read } = useReading(async () =>
    reportedStep((await dataOf(machineWashProcessListAPI({ deviceId: box ?? '' }))) ?? []),
  )
  usePoll(read, box && isWashing ? STEP : null, { behind: true })
  return { station, voices: voices.data ?? {}, step }
}
