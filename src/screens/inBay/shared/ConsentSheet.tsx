/*
 * Shows the consent dialog and reports the driver's answer through two callbacks. It keeps no
 * state: the owner decides through show when it disappears, so agreeing doesn't close it by
 * itself.
 */
import { DialogModel } from '@/components/dialog/DialogModel'
import { Button } from '@/components/parts/Button'
import { settings } from '@/constants/settings'
import { navigateToWeb } from '@/platform/navigation'
import styles from './consent.module.css'
import picture from './consent.svg'

interface ConsentSheetProps {
  show: boolean
  /**
   * Blocks the button that agrees, so a running request isn't sent twice. Refusing and closing
   * stay possible meanwhile.
   */
  busy: boolean
  onClose: () => void
  onSubmit: () => void
}

const TITLE = 'Vandrel个人信息授权提示'

/**
 * The sheet isn't told to close here, so the consent can still be answered after reading.
 */
const openLetter = () => navigateToWeb(`${settings.webOrigin}/third/yintai/agreement.html`)

/** Asks a member of the department store to let the app use the store's coupons. */
export const ConsentSheet = ({ show, busy, onClose, onSubmit }: ConsentSheetProps) => (
  <DialogModel show={show} toggleShow={onClose} onRequestClose={onClose} label={TITLE}>
    <div className={styles.card}>
      <img src={picture} alt="" />
      <h2>{TITLE}</h2>
      <p>
        您阅读并同意
        <button type="button" onClick={openLetter}>
          《对外提供个人信息授权书》
        </button>
        同时您授权Vandrel使用本人信息向银泰百货（喵街）识别用户会员身份，以及同意Vandrel对银泰洗车优惠券进行查询及核销。
      </p>
      <div className={styles.buttons}>
        <Button look="quiet" onClick={onClose}>
          不同意
        </Button>
        <Button disabled={busy} onClick={onSubmit}>
          同意
        </Button>
      </div>
    </div>
  </DialogModel>
)
