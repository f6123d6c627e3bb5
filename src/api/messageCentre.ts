import { APPLICATION } from '@/constants/client'
import { get, post } from './endpoint'
import { list, picture, reading } from './readers'
import type { Id } from './records'
import { withFixed } from './withFixed'

export interface MessageCategory {
  id: Id
  businessName: string
  businessCode?: string
  /** 1: in use. */
  status: number | string
  sortOrder: number
  /** Address of the icon. */
  corn?: string
}

export interface MessageRecord {
  id: Id
  /** 0: unread. */
  isRead: number | string
  /** The phone number that the message was sent to. */
  receiver: string
  taskName?: string
  createTime?: number | string
  /** JSON text of the push request that made the message. */
  requestBody?: string
}

export interface MessageReceiveSetting {
  msgCategoryBusinessTypesId: Id
  /** 1: the user receives messages of the category. */
  status: number | string
}

interface MessagePage {
  /** Without a category: messages of all. */
  typeId?: Id
  current: number
  size: number
}

interface PushBinding {
  loginStatus: 'ON' | 'OFF'
  mobile: string
  thirdId: string
}

const OF_APP = { targetApplication: APPLICATION }

export const getMsgCategoryByTargetApplicationApi = reading(
  withFixed<void, MessageCategory[] | null>(get('/msgcore/msgCategoryBusinessTypes/getByTargetApplication'), OF_APP),
  list((sent: MessageCategory) => ({ ...sent, corn: picture(sent.corn) })),
)

export const getListAppMsgSendRecordsApi = withFixed<MessagePage, { records: MessageRecord[] } | null>(
  post('/msgcore/app/listAppMsgSendRecords'),
  OF_APP,
)

/** The ids travel in the query, beside an empty body. */
export const appBatchReadApi = ({ msgIds }: { msgIds: Id }) =>
  post<object>(`/msgcore/app/appBatchRead?${new URLSearchParams({ msgIds: String(msgIds) })}`)({})

export const appBatchReadByTargetApplicationApi = withFixed<{ messageCategoryBusinessTypeId: Id }, unknown>(
  post('/msgcore/app/appBatchReadByTargetApplication'),
  OF_APP,
)

export const bindPushUserApi = withFixed<PushBinding, unknown>(post('/msgcore/appMsgPushUserDeviceInfo/submit'), {
  ...OF_APP,
  thirdType: 'MPAAS',
})

const saveReceiveSettings = post<(MessageReceiveSetting & typeof OF_APP)[]>(
  '/msgcore/appMsgUserCategoryBusinessTypeSetting/submit',
)

export const setAppMsgReceiveApi = (settings: MessageReceiveSetting[]) =>
  saveReceiveSettings(settings.map(setting => ({ ...OF_APP, ...setting })))

export const getAppMsgReceiveStatusApi = withFixed<void, MessageReceiveSetting[] | null>(
  get('/msgcore/appMsgUserCategoryBusinessTypeSetting/query'),
  OF_APP,
)
