/*
 * Lists a driver's rights, reads them in detail and handles sharing and claiming. The calls
 * wrapped in `reading` pair the type that the service sends, often with null, with a reader that
 * makes the app's record of it. One reader, `equityGroup`, serves both the list and the detail, so
 * a field changed there changes in both.
 */
import type { enum_right_list } from '@/constants/mall'
import { get } from './endpoint'
import { pointProduct, type SentUsable, usable } from './mall'
import { asSent, flag, list, maybe, moment, number, reading, record, type Sent, text } from './readers'
import type { Id, Position } from './records'

/** A right for several cars has one of these records for each of its places. */
export const userEquity = record({
  id: asSent<Id>,
  equitiesId: number,
  /** Missing while the place is free. */
  userId: asSent<Id | null | undefined>,
  ownerUserId: asSent<Id | null | undefined>,
  carNo: text,
  mobile: text,
  endTime: moment,
  remainDays: number,
})
export type SentUserEquity = Sent<typeof userEquity>
export type IUserEquity = ReturnType<typeof userEquity>

const equityGroup = record({
  equitiesInfoVO: maybe(record({ name: text })),
  userEquitiesVOList: list(userEquity),
})
export type SentEquityGroup = Sent<typeof equityGroup>
export type IEquityGroup = ReturnType<typeof equityGroup>

/**
 * Kept out of `equityGroup`, because the list's answer is read without a product.
 */
const equityProduct = record({ pointProductVO: maybe(pointProduct) })
export type SentUserEquityDetail = SentEquityGroup & Sent<typeof equityProduct>

export const fetchRightListApi = reading(
  get<{ type: enum_right_list }, SentEquityGroup[] | null>('/point/userEquities/getEquitiesDetailInfoByType'),
  list(equityGroup),
)

/**
 * Both readers get the same answer, null included, and their results are merged into one flat
 * object. The product is spread last: if the two records ever shared a field name, its value would
 * win.
 */
export const fetchRgihtDetailApi = reading(
  get<
    {
      /** Joined by ",". */
      userEquitiesIds: string
    },
    SentUserEquityDetail | null
  >('/point/userEquities/getUserEquitiesDetail'),
  sent => ({ ...equityGroup(sent), ...equityProduct(sent) }),
)

/**
 * An id too long for a safe number arrives as text, so this list of ids can mix numbers and texts.
 */
const equityReach = record({ availableFactoryIds: list(asSent<Id>), userEquitiesVOList: list(userEquity) })

export const getEquitiesDetail = reading(
  get<{ equitiesId: Id }, Sent<typeof equityReach> | null>('/point/userEquities/getEquitiesDetailInfoV2'),
  equityReach,
)

/** Here, `equitiesId` is the whole product code. */
export const getEquitySite = reading(
  get<{ equitiesId: string } & Partial<Position>, SentUsable[] | null>('/point/equitiesInfo/getEquitiesNearestSite'),
  list(usable),
)

/**
 * `userEquitiesId` and `equitiesId` share the type `Id`, so the compiler doesn't notice when a
 * caller passes the value of one for the other.
 */
export const fetchShareTokenApi = get<{ userEquitiesId: Id }, string | null>(
  '/point/userEquities/getEquitiesShareToken',
)

export const fetchClaimRgihtApi = get<{ token: string }, Id | null>('/point/userEquities/receiveEquitiesShare')

/**
 * The answer is the bare flag, without a record around it. Its type comes from the reader's own
 * parameter, so the two can't drift apart.
 */
export const featchCarJudge = reading(
  get<{ equitiesId: Id }, Parameters<typeof flag>[0]>('/point/userEquities/checkNeedBindPlate'),
  flag,
)
