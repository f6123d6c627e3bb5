/*
 * Reads the service's dictionaries and stored pictures as maps, and uploads pictures. Both maps
 * are made by `mapOf`, which also replaces each failure by a thrown empty map. `uploadImage`
 * likewise gives up the cause of a failure and throws a text for the driver.
 */
import { type Answer, succeeded } from './answer'
import { get, PATIENT, post, QUIET } from './endpoint'
import { list, reading, record, type Sent, text } from './readers'

interface DictionaryQuery {
  subSystemCode: 'ks' | 'hv'
  entryCode: string
}

const dictionary = list(record({ subEntryCode: text, promptName: text }))

export interface StoredPicture {
  userUniqueKey: string
  resourceUrl: string
  previewUrl: string
}

export const getSysDictItemListApi = reading(
  get<DictionaryQuery, Sent<typeof dictionary>>('/omc/system/sysDict/getSysDictItemList'),
  dictionary,
)

/**
 * The keys are one text, not an array.
 */
const getPictures = get<{ userUniqueKeyList: string }, StoredPicture[] | null>(
  '/omc/system/resource/getBatchResourceInfo',
)

/** Throws an empty map, which callers may show as it is. */
async function mapOf<Item, Value>(asked: Promise<Answer<Item[] | null>>, entryOf: (item: Item) => [string, Value]) {
  // A call that fails outright becomes null here, so its reason doesn't reach the caller.
  const answer = await asked.catch(() => null)
  if (!succeeded(answer)) throw {}
  // Successful null data gives an empty map. If a key occurs twice, the last entry wins.
  return Object.fromEntries((answer?.data ?? []).map(entryOf))
}

export const getSysDictItemMap = (query: DictionaryQuery) =>
  mapOf(getSysDictItemListApi(query), ({ subEntryCode, promptName }) => [subEntryCode, promptName])

/**
 * Without keys nothing is asked and the map is empty. With keys a failure still throws, so callers
 * need a `catch`.
 */
export const getImgResource = async (keys: string | undefined): Promise<Record<string, StoredPicture>> =>
  keys ? mapOf(getPictures({ userUniqueKeyList: keys }), picture => [picture.userUniqueKey, picture]) : {}

const saveResource = post<FormData, string | null>('/omc/system/resource/saveResource', { ...QUIET, ...PATIENT })

/**
 * Loads the local picture as a blob, posts it as a form and returns the text that the service
 * answers with.
 */
export async function uploadImage(localAddress: string) {
  try {
    const form = new FormData()
    form.append('dataFile', await (await fetch(localAddress)).blob())
    form.append('subSystemCode', 'ks')
    form.append('needPreview', '1')
    const { data } = await saveResource(form)
    // An answer without data isn't an exception, but it runs on to the same throw.
    if (data) return data
  } catch {
    // the driver reads the same text as after a refusal
  }
  // This is a plain string, not an `Error`, so it has no `message`.
  throw '图片上传失败'
}
