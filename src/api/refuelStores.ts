/*
 * Asks the service for one refuelling store or for a list of stores, both for a given position.
 * The reader `refuelStore` turns a sent store into the app's form and is used alone and inside the
 * page, so a field added to it appears in both answers and in `SentRefuelStore`.
 */
import { asSent, dayTime, list, number, parted, reading, record, type Sent, text, textCode } from './readers'
import type { Id, Numeric } from './records'
import { signedGet } from './signedEndpoint'

const refuelStore = record({
  id: asSent<Id>,
  storeName: text,
  provinceName: text,
  cityName: text,
  countyName: text,
  address: text,
  /** In kilometres. */
  distance: number,
  businessStartTimeSimple: dayTime,
  businessEndTimeSimple: dayTime,
  tagList: list(record({ tagName: text, tagStyle: textCode<'LINEAR_RED' | 'LINEAR_GRAY' | 'PLAIN'>() })),
  homeTip: text,
  reminder: parted('\n'),
  /** Keys of the photos that show the way. `mark` and `markNight` are their captions. */
  imageUrl: parted(','),
  imageUrlNight: parted(','),
  mark: parted(';'),
  markNight: parted(';'),
  latitude: number,
  longitude: number,
})
export type SentRefuelStore = Sent<typeof refuelStore>
export type IRefuelStore = ReturnType<typeof refuelStore>

interface Place {
  longitude: Numeric
  latitude: Numeric
}

export const getStoreInfoApi = reading(
  signedGet<Place & { storeId: Id }, SentRefuelStore | null>('station/getStoreInfo'),
  refuelStore,
)

/**
 * A page whose list is null is read as an empty list, while null instead of the page stays null.
 */
const storePage = record({ list: list(refuelStore) })

export const getStoreInfoPageApi = reading(
  signedGet<
    Place & {
      /** Fuel grades, joined by ","; empty for all. */
      oilProductNum: string
    },
    Sent<typeof storePage> | null
  >('station/getStoreInfoPage'),
  storePage,
)
