import { get } from './endpoint'
import type { IPointProduct, NearestStation } from './mall'
import type { Id, Numeric, Position } from './records'

/** A right that was bought, or one car's place in it. */
export interface IUserEquity {
  id: Id
  equitiesId: Id
  /** Nobody: the place is free. */
  userId?: Id | null
  ownerUserId: Id
  carNo?: string
  mobile?: string
  startTime: string
  endTime: string
  remainDays?: Numeric
}

export interface EquityKind {
  name: string
  equitiesId: Id
  groupId?: Id
}

export interface IEquityGroup {
  equitiesInfoVO?: EquityKind
  userEquitiesVOList?: IUserEquity[]
}

export interface IUserEquityDetail extends IEquityGroup {
  pointProductVO?: IPointProduct
}

/** Type "1" are unlimited washes, "2" self-service washes. */
export const fetchRightListApi = get<{ type: string }, IEquityGroup[] | null>(
  '/point/userEquities/getEquitiesDetailInfoByType',
)

export const fetchRgihtDetailApi = get<
  {
    /** Joined by ",". */
    userEquitiesIds: string
  },
  IUserEquityDetail | null
>('/point/userEquities/getUserEquitiesDetail')

/** Where a right can be used, and whether the driver has it. */
export const getEquitiesDetail = get<
  { equitiesId: Id },
  { availableFactoryIds?: Id[]; userEquitiesVOList?: IUserEquity[] } | null
>('/point/userEquities/getEquitiesDetailInfoV2')

/** Takes the whole product code. */
export const getEquitySite = get<
  { equitiesId: string } & Partial<Position>,
  { nearestUsableFactory?: NearestStation | null }[] | null
>('/point/equitiesInfo/getEquitiesNearestSite')

/** For a free place. */
export const fetchShareTokenApi = get<{ userEquitiesId: Id }, string | null>(
  '/point/userEquities/getEquitiesShareToken',
)

/** Answers with the id of the right that the token gave. */
export const fetchClaimRgihtApi = get<{ token: string }, Id | null>('/point/userEquities/receiveEquitiesShare')

/** Whether a right needs a plate. */
export const featchCarJudge = get<{ equitiesId: Id }, boolean | null>('/point/userEquities/checkNeedBindPlate')
