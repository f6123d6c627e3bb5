/*
 * Shows which cars can't be washed and, if `showBtn` is "true", asks the driver to decide. It
 * serves gantry and tunnel washes as well as a link from elsewhere, for which the wash button just
 * goes back. The caller's parameters wait in `backParams` until one of the buttons unpacks them
 * for the next page. Accepting saves the answer first and moves on only if that works.
 */
import { IconVolume } from '@tabler/icons-react'
import { useEffect, useState } from 'react'
import { failureText } from '@/api/answer'
import { RadioBtn } from '@/components/controls/RadioBtn'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { AppImage } from '@/components/pictures/AppImage'
import { asset } from '@/constants/files'
import { pages } from '@/constants/pages'
import { enum_tab_type } from '@/constants/tabs'
import { gotoHomePage } from '@/models/homePage'
import { findStation } from '@/models/machineStation'
import { reportEvent } from '@/models/reportEvent'
import { useDriver } from '@/models/useDriver'
import { showToast } from '@/platform/dialogs'
import { navigateBack, navigateTo, redirectTo } from '@/platform/navigation'
import { usePageParams, useWhenOnTop } from '@/platform/page'
import { readQuery } from '@/utils/query'
import { accept, forgetAcceptance, rememberReader } from './acceptance'
import styles from './unfitCars.module.css'

const picture = (name: string) => asset(`/static-web-new/wechat/images/autowash/notice/${name}.png`)

const notices = [
  { name: 'not_support_vehicle_20241205', alt: '以下车辆不支持清洗' },
  { name: 'not_support_retrofitting_2', alt: '以下改装车辆不支持清洗' },
]

export default function NotSupportPage() {
  const { showBtn, from, mode = '', backParams = '' } = usePageParams()
  // Parameters are compared as text, since the string "false" would count as true.
  const asks = showBtn === 'true'
  const isLink = from === 'vulnerable'
  const isTunnel = mode === 'tunnel'
  const { userId, isSettled } = useDriver()
  // The tunnel has no tick to change this, so an acceptance there is always sent as one for good.
  const [isChecked, check] = useState(true)
  const [isSending, setSending] = useState(false)
  const whenOnTop = useWhenOnTop()

  const report = (vdl_type: string) => reportEvent('auto_wash_not_support', { vdl_type, mode: mode || 'normal' })

  // biome-ignore lint/correctness/useExhaustiveDependencies: shown once, to whoever it was
  useEffect(() => {
    if (!isSettled) return
    // Stored when the page opens, before any answer. It says whose acceptance the flag in storage
    // is, and `accept` removes it again for a guest.
    if (userId) rememberReader(String(userId))
    if (asks && !isLink) report('show')
  }, [isSettled])

  function leave() {
    // A visit through the link doesn't ask about a wash at hand, so it leaves an earlier
    // acceptance alone.
    if (!isLink) forgetAcceptance()
    report('clickNoWash')
    if (!isTunnel) return gotoHomePage(enum_tab_type.main)
    // The names change on the way: `factoryId` goes on as `factoryNo` and `id` as `factoryID`.
    // With "A1" and 7 in the query, the quit page gets `factoryNo` "A1" and `factoryID` 7.
    const { factoryId: factoryNo, id: factoryID } = readQuery(backParams)
    navigateTo(pages.tunnel.quit({ factoryNo, factoryID, backParams }))
  }

  async function wash() {
    if (isLink) return navigateBack()
    report('clickToWash')
    setSending(true)
    const query = readQuery(backParams)
    // the machine's page comes next and needs the station
    if (query.factoryId) findStation({ deviceNo: query.factoryId })
    // Turns the outcome into a value: nothing after a success, a text after a failure. That way
    // the button is released in both cases before the toast or the redirect.
    const failure = await accept({ isSignedIn: !!userId, forGood: isChecked }).then(() => undefined, failureText)
    setSending(false)
    if (failure) return showToast(failure)
    const page = isTunnel ? pages.tunnel.code : pages.gantry.start
    // The saved query goes along, so the start page finds the same station it was opened with.
    whenOnTop(() => redirectTo(page(query)))
  }

  return (
    <div className={`column ${styles.page}`}>
      <div className="scrolls">
        <p className={styles.banner}>
          <IconVolume stroke={1.8} aria-hidden />
          手机请勿静音
        </p>
        {notices.map(({ name, alt }) => (
          <AppImage key={name} className={styles.notice} src={picture(name)} alt={alt} mode="widthFix" />
        ))}
      </div>
      {asks && !isTunnel && (
        <button type="button" className={styles.tick} aria-pressed={isChecked} onClick={() => check(!isChecked)}>
          <RadioBtn active={isChecked} />
          我已知晓，下次不再提醒
        </button>
      )}
      {asks && (
        <FootBar>
          <Button look="quiet" onClick={leave}>
            不洗了
          </Button>
          <Button busy={isSending} onClick={wash}>
            我可以洗
          </Button>
        </FootBar>
      )}
    </div>
  )
}
