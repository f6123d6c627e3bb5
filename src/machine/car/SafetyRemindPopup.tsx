/*
 * Shows the warning that `check` in `useCarSafety` raises, and hands the driver's answer back
 * through the callbacks of `popup`. For an old car the driver can stop, go on or switch off later
 * reminders. For a pickup the main button calls the station instead of accepting, and a link leads
 * to the list of cars that can't be washed.
 */
import { RadioBtn } from '@/components/controls/RadioBtn'
import { DialogModel } from '@/components/dialog/DialogModel'
import { Button } from '@/components/parts/Button'
import { AppImage } from '@/components/pictures/AppImage'
import { callStation } from '@/models/contact'
import pickup from './pickup.svg'
import styles from './safetyRemind.module.css'
import { showUnsupportedCars, type WashPage } from './unsupportedCars'
import type { CarSafety } from './useCarSafety'

/**
 * The keys are the risks that `riskOf` returns, so a new risk needs a text here.
 */
const texts = {
  pickup: '您的车型为皮卡货车类，不支持清洗，如识别有误，请联系客服解除限制。',
  old: '您的车可能有老化松动部件，继续清洗产生的风险您将自行承担。',
}

type SafetyRemindPopupProps = CarSafety['popup'] & { washPage?: WashPage }

/** The driver of an old car can go on after a warning, the driver of a pickup can't. */
export function SafetyRemindPopup({ risk, station, picture, washPage = {}, ...popup }: SafetyRemindPopupProps) {
  // Also false while there is no risk, but then the dialog is hidden.
  const isPickup = risk === 'pickup'
  function showUnsupported() {
    // Clears the risk before leaving, so the popup isn't still open when the driver comes back.
    popup.onStop()
    showUnsupportedCars(washPage, station?.name)
  }
  return (
    <DialogModel show={!!risk} label="智能提醒">
      <div className={styles.card}>
        <h2>智能提醒</h2>
        <p>{risk && texts[risk]}</p>
        {(isPickup || picture) && (
          <AppImage className={styles.picture} src={isPickup ? pickup : picture} mode="widthFix" />
        )}
        {isPickup ? (
          <button type="button" className={styles.line} onClick={showUnsupported}>
            查看<span>《不能服务的车辆》</span>列表
          </button>
        ) : (
          <button type="button" className={styles.line} aria-pressed={!popup.reminds} onClick={popup.onSwitchReminder}>
            <RadioBtn active={!popup.reminds} />
            默认同意，不再提醒
          </button>
        )}
        <div className={styles.buttons}>
          <Button look="quiet" onClick={popup.onStop}>
            不洗了
          </Button>
          <Button onClick={isPickup ? () => callStation(station) : popup.onAccept}>
            {isPickup ? '联系客服' : '继续洗'}
          </Button>
        </div>
      </div>
    </DialogModel>
  )
}
