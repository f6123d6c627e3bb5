import { storedImage } from '@/api/uploadImg'
import { useSelector } from '@/models/useSelector'
import { AppImage } from '../pictures/AppImage'
import styles from './avatar.module.css'

const nobody = 'static-web-new/wechat/images/common/head-image.png'

/** The driver's picture; fills its place. */
export function Avatar() {
  const photo = useSelector(({ userModel }) => userModel.userInfo.photo)
  const address = photo?.includes('http') ? photo : storedImage(photo || nobody)
  return <AppImage className={styles.avatar} src={address} />
}
