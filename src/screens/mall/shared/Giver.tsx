import type { ReactNode } from 'react'
import type { IGiftInfo } from '@/api/gifts'
import { storedImage } from '@/api/uploadImg'
import { AppImage } from '@/components/pictures/AppImage'
import styles from './shared.module.css'

const nobody = 'carwash/v4/common/defaultAvatar.png'

export const giverName = ({ userName }: Pick<IGiftInfo, 'userName'>) => userName || 'Vel家人'

/** Who gave the gift. */
export const Giver = ({ gift, children }: { gift: IGiftInfo; children: ReactNode }) => (
  <div className={styles.giver}>
    <AppImage src={storedImage(gift.userAvatar || nobody)} />
    <div>{children}</div>
  </div>
)
