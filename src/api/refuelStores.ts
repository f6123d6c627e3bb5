import type { Id, Numeric } from './records'
import { signedGet } from './signedEndpoint'

export interface IRefuelStore {
  id: Id
  storeName: string
  provinceName?: string
  cityName?: string
  countyName?: string
  address: string
  /** Kilometres. */
  distance: Numeric
  /** Hours and minutes as one number, 700 for 07:00. */
  businessStartTimeSimple?: Numeric
  businessEndTimeSimple?: Numeric
  tagList?: { tagName: string; tagStyle: 'LINEAR_RED' | 'LINEAR_GRAY' | string }[]
  homeTip?: string
  /** Lines. */
  reminder?: string
  /** Keys of the guide's photos, joined by ",". */
  imageUrl?: string
  imageUrlNight?: string
  /** Their captions, joined by ";". */
  mark?: string
  markNight?: string
  latitude: Numeric
  longitude: Numeric
}

interface Place {
  longitude: Numeric
  latitude: Numeric
}

export const getStoreInfoApi = signedGet<Place & { storeId: Id }, IRefuelStore | null>('station/getStoreInfo')

export const getStoreInfoPageApi = signedGet<
  Place & {
    /** Grades joined by ",", or nothing for all. */
    oilProductNum: string
  },
  { list: IRefuelStore[] } | null
>('station/getStoreInfoPage')
