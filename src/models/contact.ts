import type { MachineStation } from '@/api/machineInfo'
import type { Numeric } from '@/api/records'
import { settings } from '@/constants/settings'
import { openLink } from '@/platform/links'
import { navigateToWeb, pageAddress } from '@/platform/navigation'
import { getState } from './storeFactory'

const WITH_OWN_LINE = 10002
/** The app, as opposed to the operator's mini programs. */
const PHONE_APP = 1

type Source = '我的客服' | '站点详情' | '订单详情' | '意见反馈' | '定位超时'

/** The service line for a machine, by its station number. */
export const hotLineNumber = (stationNum?: Numeric) =>
  Number(stationNum) === WITH_OWN_LINE ? settings.secondPhone : getState().systemInfoModel.customerConfig.officialPhone

export const callHotLine = (phone?: string) => openLink(`tel:${phone || hotLineNumber()}`)

/** Dials the service line of a station's machine. */
export const callStation = (station?: Pick<MachineStation, 'factoryDevice'>) =>
  callHotLine(hotLineNumber(station?.factoryDevice?.stationNum))

/** Opens the chat with customer service, which learns who writes and from where. */
export const onlineService = (phone: string, name: string, sourceIM: Source) =>
  navigateToWeb(
    pageAddress(`${settings.webOrigin}/im/qiYu.html`, {
      token: '{accessToken}',
      phone,
      name,
      platformIM: PHONE_APP,
      sourceIM,
    }),
  )
