/*
 * Reads the driver's position for bay orders, giving the reason for the request and a dialog for
 * its failure.
 */
import { useSourcePosition } from '@/machine/arrival/useSourcePosition'
import { showModal } from '@/platform/dialogs'

const explainFailure = () =>
  showModal({
    title: '定位服务未开启',
    content: '为了您的洗车安全，如果不开启定位，将无法正常洗车，请到【设置】中开启【Vandrel洗车】定位服务。',
    confirmText: '知道了',
  })

export const useBayPosition = () =>
  useSourcePosition({ reason: '我们访问您的位置信息，确定您与站点的距离，以确保洗车安全', explainFailure })
