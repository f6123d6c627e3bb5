import { useEffect, useState } from 'react'
import { pages } from '@/constants/pages'
import { backTo } from '@/platform/navigation'
import { usePageParams, useWhenOnTop } from '@/platform/page'
import { getStorage, removeStorage, setStorage } from '@/platform/storage'

const KEY = 'Q_CWApp_WechatAccount'

/** A WeChat account that has logged in on this phone but has no phone number yet. */
export const keepWechatAccount = (unionId: string) => setStorage(KEY, unionId)
export const forgetWechatAccount = () => removeStorage(KEY)

/**
 * The account has to be the one that logged in on this phone. A link could name the account of somebody else, who could
 * then log in as this driver.
 */
export function useWechatAccount() {
  const { unionId, loginType } = usePageParams()
  const [isOwn] = useState(() => !!unionId && getStorage(KEY) === unionId)
  const whenOnTop = useWhenOnTop()
  useEffect(() => {
    if (!isOwn) whenOnTop(() => backTo(pages.login({ loginType })))
  }, [isOwn, loginType, whenOnTop])
  return isOwn ? unionId : undefined
}
