/*
 * Carries an update through its steps. On iOS it only opens the store page; elsewhere the first
 * start downloads the package and the next one, once that is done, installs it. Failures before
 * the install set 'failed', from where start tries again.
 */
import { useState } from 'react'
import type { AppVersion } from '@/api/system'
import { settings } from '@/constants/settings'
import { device } from '@/platform/device'
import { showToast } from '@/platform/dialogs'
import { openLink } from '@/platform/links'
import { native } from '@/platform/native'

type Status = 'offered' | 'downloading' | 'downloaded' | 'failed'

const NOTIFICATION = 'Vandrel洗车正在下载中...'

/**
 * Throws if the store page can't be opened, so that start shows the failure.
 */
async function openStore() {
  if (!(await native.map.canOpen(settings.appStorePage))) throw new Error('no store')
  openLink(settings.appStorePage)
}

export function useUpdate({ downloadUrl, appVersion }: AppVersion) {
  const [status, setStatus] = useState<Status>('offered')
  const [percent, setPercent] = useState(0)
  const fail = () => setStatus('failed')

  async function download() {
    if (!downloadUrl.startsWith('https://')) return fail()
    setPercent(0)
    setStatus('downloading')
    // Keeps digits and dots only, so 'v2.10.3-beta' is saved as washcar_2.10.3.apk.
    const fileName = `washcar_${appVersion.replace(/[^\d.]/g, '')}.apk`
    await native.packages.download(downloadUrl, fileName, NOTIFICATION, setPercent)
    setStatus('downloaded')
  }

  function start() {
    if (device.platform === 'ios') openStore().catch(fail)
    else if (status === 'downloaded') native.packages.install().catch(() => showToast('安装失败，请重试'))
    else download().catch(fail)
  }

  return { status, percent, start }
}
