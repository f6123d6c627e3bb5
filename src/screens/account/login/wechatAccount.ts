import { useEffect, useState } from 'react'
import { pages } from '@/constants/pages'
import { backTo } from '@/platform/navigation'
import { usePageParams, useWhenOnTop } from '@/platform/page'
import { getStorage, removeStorage, setStorage } from '@/platform/storage'

const KEY = 'Q_CWApp_WechatAccount'

/** The WeChat account that has logged in on this phone and has no number yet. It outlives a reload. */
export const keepWechatAccount = (unionId: string) => setStorage(KEY, unionId)
export const forgetWechatAccount = () => removeStorage(KEY)

/**
 * The account that the page is to bind a number to. An address may name somebody else's, which would open the driver's
 * account to them: then the page leads to the login.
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
