/*
 * Fetches the message centre's categories, messages and receive settings, marks messages as read
 * and binds a phone for pushes. Nearly all calls name this application: `OF_APP` is added by
 * `withFixed`, or put into each entry where the body is an array. A message is put together from
 * its own fields and from the push request inside it, which `pushMessage` opens.
 */
import { APPLICATION } from '@/constants/client'
import { get, post, QUIET } from './endpoint'
import { pushMessage } from './pushMessage'
import { asSent, flag, list, moment, number, picture, reading, record, type Sent, text } from './readers'
import type { Id } from './records'
import { withFixed } from './withFixed'

const category = record({
  id: asSent<Id>,
  businessName: text,
  businessCode: text,
  status: flag,
  sortOrder: number,
  /** The icon. */
  corn: picture,
})
export type SentMessageCategory = Sent<typeof category>
export type MessageCategory = ReturnType<typeof category>

const messageFields = record({
  id: asSent<Id>,
  isRead: flag,
  receiver: text,
  taskName: text,
  createTime: moment,
})
export type SentMessage = Sent<typeof messageFields> & { requestBody?: string }
/**
 * The raw `requestBody` is left out of the result; its `text` and `jump` take its place. A broken
 * body gives empty ones, so the message still appears in the list.
 */
const message = (sent: SentMessage) => ({ ...messageFields(sent), ...pushMessage(sent.requestBody) })
export type Message = ReturnType<typeof message>

const receiveSetting = record({
  msgCategoryBusinessTypesId: asSent<Id>,
  status: flag,
})
export type SentReceiveSetting = Sent<typeof receiveSetting>

/**
 * Callers don't name the application, because `withFixed` adds it.
 */
interface MessagePage {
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

const categories = list(category)

export const getMsgCategoryByTargetApplicationApi = reading(
  withFixed<void, Sent<typeof categories>>(get('/msgcore/msgCategoryBusinessTypes/getByTargetApplication'), OF_APP),
  categories,
)

/**
 * Only the records are read, so a total that comes with them doesn't reach the caller.
 */
const messagePage = record({ records: list(message) })

export const getListAppMsgSendRecordsApi = reading(
  withFixed<MessagePage, Sent<typeof messagePage> | null>(post('/msgcore/app/listAppMsgSendRecords'), OF_APP),
  messagePage,
)

/** The service expects the ids in the address, and an empty body. */
export const appBatchReadApi = ({ msgIds }: { msgIds: Id }) =>
  post<object>(`/msgcore/app/appBatchRead?${new URLSearchParams({ msgIds: String(msgIds) })}`)({})

/**
 * Takes the id of a category in the body, while `appBatchReadApi` takes ids of messages in the
 * address.
 */
export const appBatchReadByTargetApplicationApi = withFixed<{ messageCategoryBusinessTypeId: Id }, unknown>(
  post('/msgcore/app/appBatchReadByTargetApplication'),
  OF_APP,
)

/**
 * The caller gives only what changes; `thirdType` is the same for each binding.
 */
export const bindPushUserApi = withFixed<PushBinding, unknown>(
  post('/msgcore/appMsgPushUserDeviceInfo/submit', QUIET),
  { ...OF_APP, thirdType: 'MPAAS' },
)

/**
 * Saving needs 0 or 1, but `receiveSetting` reads the status as a boolean, so a setting that was
 * read has to be converted before it is sent back.
 */
interface ReceiveChange {
  msgCategoryBusinessTypesId: Id
  status: 0 | 1
}

const saveReceiveSettings = post<(ReceiveChange & typeof OF_APP)[]>(
  '/msgcore/appMsgUserCategoryBusinessTypeSetting/submit',
)

/**
 * Each entry carries the application itself: one change with status 1 is sent as an array of one
 * record with `targetApplication`, the id and the status. Fields of the setting win over those of
 * `OF_APP`.
 */
export const setAppMsgReceiveApi = (settings: ReceiveChange[]) =>
  saveReceiveSettings(settings.map(setting => ({ ...OF_APP, ...setting })))

const receiveSettings = list(receiveSetting)

export const getAppMsgReceiveStatusApi = reading(
  withFixed<void, Sent<typeof receiveSettings>>(get('/msgcore/appMsgUserCategoryBusinessTypeSetting/query'), OF_APP),
  receiveSettings,
)
