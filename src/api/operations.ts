import { get } from './endpoint'

interface DictionaryItem {
  subEntryCode: string
  promptName: string
}

export interface StoredPicture {
  userUniqueKey: string
  resourceUrl: string
  previewUrl: string
}

/** What a code of the bays ("ks") or the refuelling lanes ("hv") is called. */
export const getSysDictItemListApi = get<{ subSystemCode: 'ks' | 'hv'; entryCode: string }, DictionaryItem[] | null>(
  '/omc/system/sysDict/getSysDictItemList',
)

export const getBatchResourceInfoApi = get<
  {
    /** Joined by ",". */
    userUniqueKeyList: string
  },
  StoredPicture[] | null
>('/omc/system/resource/getBatchResourceInfo')
