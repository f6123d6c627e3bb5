/*
 * Offers the WeChat login below the login form. On iOS the button appears only when the native
 * side reports that WeChat is installed; other platforms show it without asking.
 */
import { IconBrandWechat } from '@tabler/icons-react'
import { useEffect, useState } from 'react'
import { device } from '@/platform/device'
import { native } from '@/platform/native'
import styles from './login.module.css'

export function OtherLogins({ onWechat }: { onWechat: () => void }) {
  // False until the answer arrives, so iOS draws nothing at first. A rejected query leaves it
  // false.
  const [isWXInstalled, setInstalled] = useState(false)
  const ios = device.platform === 'ios'
  useEffect(() => {
    if (ios) native.wechat.isInstalled().then(setInstalled, () => undefined)
  }, [ios])
  if (ios && !isWXInstalled) return null
  return (
    <div className={styles.others}>
      <p>其他登录方式</p>
      <button type="button" aria-label="微信登录" onClick={onWechat}>
        <IconBrandWechat stroke={1.6} aria-hidden />
      </button>
    </div>
  )
}
