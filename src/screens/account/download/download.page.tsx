/*
 * Explains in three steps how to install the app from a QR code, and lets the driver save that
 * code to the photo album. The visit is tracked with the user's id, a tap on the save button as an
 * event of its own.
 */
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { AppImage } from '@/components/pictures/AppImage'
import { asset } from '@/constants/files'
import { trackEvent } from '@/models/trackEvent'
import { usePageTrack } from '@/models/usePageTrack'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { saveImageToPhotosAlbum } from '@/platform/pictures'
import { useThrottle } from '@/utils/useThrottle'
import styles from './download.module.css'
import phone from './phone.svg'

/**
 * The page shows and saves the picture from this one address, so both are the same code.
 */
const code = asset('/static-web-new/wechat/images/mycenter/app_download_qrcode.png')

/**
 * Numbered by position when rendered, so the order here is the order the driver follows.
 */
const steps = [
  { title: '保存二维码', text: '点击下方按钮，把下载二维码保存到相册。' },
  { title: '识别二维码', text: '打开手机浏览器或微信的“扫一扫”，从相册选择这张图片。' },
  { title: '下载并登录', text: '安装后用同一个手机号登录，优惠券和会员权益都在。' },
]

export default function DownloadAppHelpPage() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  usePageTrack({ pointNameEn: 'downloadAppHelp', pointNameCn: '下载APP教程页', userId })
  // Throttled, so that quick repeated taps don't each send an event and save another copy.
  const save = useThrottle(() => {
    trackEvent({ pointNameCn: '保存下载APP图片', pointNameEn: 'SAVE_DOWNLOAD_APP_QRCODE' })
    // The event above is sent before the outcome is known, so it counts attempts, not saved
    // pictures.
    saveImageToPhotosAlbum({ filePath: code, success: () => showToast('保存成功', { succeeded: true }) })
  })
  return (
    <div className={styles.page}>
      <header>
        <h1>下载APP享受优惠</h1>
        <img src={phone} alt="" />
      </header>
      <Card>
        <ol className={styles.steps}>
          {steps.map(({ title, text }, index) => (
            <li key={title}>
              <b>{index + 1}</b>
              <div>
                <h2>{title}</h2>
                <p>{text}</p>
              </div>
            </li>
          ))}
        </ol>
      </Card>
      <Card className={styles.code}>
        <AppImage src={code} alt="APP下载二维码" />
        <Button onClick={save}>保存二维码到相册</Button>
      </Card>
    </div>
  )
}
