/*
 * Gives the refuelling screens the phone's position, with their own wording for the permission and
 * for a failure to locate.
 */
import { useSourcePosition } from '@/machine/arrival/useSourcePosition'
import { showModal } from '@/platform/dialogs'

const explainFailure = () =>
  showModal({
    title: '获取定位超时',
    content: '网络环境不稳定，暂时无法获取您的定位信息，请检查网络稍后重试',
    confirmText: '知道了',
    showCancel: false,
  })

export const useLanePosition = () =>
  useSourcePosition({ reason: '我们访问您的位置信息，确定您与站点的距离，以确保加油安全', explainFailure })
