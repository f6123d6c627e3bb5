/*
 * Shows the avatar as a list row and, on iOS, lets a tap replace it with a picture from the album.
 * The picture is uploaded first, and the result of the upload is then stored as the avatar, both
 * within one save.
 */
import { uploadImg } from '@/api/uploadImg'
import { ListRow } from '@/components/parts/ListRow'
import { Avatar } from '@/components/user/Avatar'
import { updateUserInfo } from '@/models/updateUserInfo'
import { device } from '@/platform/device'
import { chooseImage } from '@/platform/pictures'
import { useSave } from '../useSave'
import styles from './info.module.css'

export function AvatarRow() {
  const { save } = useSave()

  const upload = (picture: string) =>
    save(async () => updateUserInfo({ avatar: await uploadImg(picture) }), { loading: '上传中', stay: true })

  const choose = () =>
    chooseImage({
      count: 1,
      sizeType: ['compressed'],
      sourceType: ['album'],
      // With an empty list picture is undefined, and no upload starts.
      success: ({ tempFilePaths: [picture] }) => picture && upload(picture),
      // If choosing fails, the avatar stays as it is and no message appears.
      fail: () => undefined,
    })

  return (
    <ListRow
      label="头像"
      value={
        <span className={styles.avatar}>
          <Avatar />
        </span>
      }
      onClick={device.platform === 'ios' ? choose : undefined}
    />
  )
}
