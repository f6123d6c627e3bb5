/*
 * Shows who gave a gift, with the avatar beside whatever the caller passes as children. Givers
 * without an avatar get the default picture.
 */
import type { ReactNode } from 'react'
import type { IGiftInfo } from '@/api/gifts'
import { AppImage } from '@/components/pictures/AppImage'
import { asset, uploaded } from '@/constants/files'
import styles from './shared.module.css'

const nobody = asset('/carwash/v4/common/defaultAvatar.png')

/**
 * An empty name falls back as well, not only a missing one.
 */
export const giverName = ({ userName }: Pick<IGiftInfo, 'userName'>) => userName || 'Vel家人'

export const Giver = ({ gift, children }: { gift: IGiftInfo; children: ReactNode }) => (
  <div className={styles.giver}>
    <AppImage src={gift.userAvatar ? uploaded(gift.userAvatar) : nobody} />
    <div>{children}</div>
  </div>
)
