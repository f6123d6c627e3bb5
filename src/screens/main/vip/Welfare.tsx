/*
 * Shows a fixed card that invites members to add a contact. Its button opens a web page that
 * displays the contact's code.
 */
import { Button } from '@/components/parts/Button'
import { asset } from '@/constants/files'
import { settings } from '@/constants/settings'
import { navigateToWeb } from '@/platform/navigation'
import { pageAddress } from '@/utils/query'
import styles from './welfare.module.css'

const logo = asset('/static-web-new/common/logo/vdl_logo.png')
/**
 * This picture does not appear on the card; its address is handed to the web page.
 */
const code = asset('/carwash/v4/vip/addFriend.png')

/**
 * The web page receives the picture and its title as query parameters.
 */
const openCode = () =>
  navigateToWeb(pageAddress(`${settings.webOrigin}/mycenter/help/img.html`, { img: code, title: '加好友' }))

export const Welfare = () => (
  <div className={styles.welfare}>
    <img src={logo} alt="" />
    <p>
      <strong>添加Vandrel福利官</strong>
      <small>会员专享，周周有福利</small>
    </p>
    <Button look="quiet" onClick={openCode}>
      加好友
    </Button>
  </div>
)
