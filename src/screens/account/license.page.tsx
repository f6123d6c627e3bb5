/*
 * Shows the picture of the business licence and opens it in the image preview on a tap.
 */
import { AppImage } from '@/components/pictures/AppImage'
import { asset } from '@/constants/files'
import { previewImage } from '@/platform/previewImage'
import styles from './legal.module.css'

/**
 * The page and the preview share this address, so current is sure to be found in urls.
 */
const licence = asset('/static-web-new/wechat/images/mycenter/license.png')

export default function LicensePage() {
  return (
    <div className={styles.licence}>
      <AppImage
        src={licence}
        mode="widthFix"
        alt="营业执照"
        className={styles.picture}
        onClick={() => previewImage({ urls: [licence], current: licence })}
      />
    </div>
  )
}
