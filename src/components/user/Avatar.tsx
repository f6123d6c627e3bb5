/*
 * Shows the user's own photo from the image host, or a stock picture from the asset host if the
 * user model has none.
 */
import { asset, uploaded } from '@/constants/files'
import { useSelector } from '@/models/useSelector'
import { AppImage } from '../pictures/AppImage'
import styles from './avatar.module.css'

const nobody = asset('/static-web-new/wechat/images/common/head-image.png')

export function Avatar() {
  const photo = useSelector(({ userModel }) => userModel.userInfo.photo)
  return <AppImage className={styles.avatar} src={photo ? uploaded(photo) : nobody} />
}
