import { useRef } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { featchMemberBindNo, type RightsItem } from '@/api/machineInfo'
import { settings } from '@/constants/settings'
import { showLoading, showToast } from '@/platform/dialogs'
import { navigateToWeb } from '@/platform/navigation'
import { pageAddress } from '@/utils/query'

/** `changeTimes` is null if there is no limit, and undefined if the plate can't be changed. */
export function changePlate({ changeTimes, carNo = '', userEquitiesId }: RightsItem) {
  if (changeTimes === undefined) return
  if (changeTimes === 0) return showToast('换绑次数已达上限')
  navigateToWeb(pageAddress(`${settings.webOrigin}/mycenter/autoNo/cars.html`, { autoNo: carNo, userEquitiesId }))
}

/** Resolves with whether the plate is bound now. A second tap meanwhile does nothing. */
export function useBindPlate(onBound: () => void) {
  const isBinding = useRef(false)
  return async ({ userEquitiesId = '' }: RightsItem, carNo: string) => {
    if (isBinding.current) return false
    isBinding.current = true
    const endLoading = showLoading('绑定中...')
    const bound = dataOf(featchMemberBindNo({ userEquitiesId, carNo }))
    const failure = await bound.then(() => undefined, failureText)
    isBinding.current = false
    endLoading()
    showToast(failure ?? '绑定成功')
    if (!failure) onBound()
    return !failure
  }
}
