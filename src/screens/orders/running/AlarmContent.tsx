/*
 * Tells the driver that the machine has raised an alarm, with possible causes, advice and whether
 * the money went back. `readAlarm` turns the alarm into these texts, and parts without content are
 * left out. The parent owns the alarm and has to clear it in `onClose`.
 */
import { useStore } from 'zustand'
import type { WashAlarmInfo } from '@/api/machines'
import { DialogModel } from '@/components/dialog/DialogModel'
import { Button } from '@/components/parts/Button'
import { AppImage } from '@/components/pictures/AppImage'
import { asset } from '@/constants/files'
import { callHotLine, hotLineNumber } from '@/models/contact'
import { dialogs } from '@/platform/dialogs'
import styles from './alarm.module.css'
import { readAlarm } from './alarmTexts'

const ABOVE_ALL = 1_000_001

interface AlarmContentProps {
  alarm?: WashAlarmInfo
  stationNum?: number
  onClose: () => void
}

export function AlarmContent({ alarm, stationNum, onClose }: AlarmContentProps) {
  // While another dialog is asking something, the alarm steps aside. It comes back by itself when
  // the last one closes, because the parent still holds it. The hook has to stay above the early
  // return so that it runs on every render.
  const isAsked = useStore(dialogs, ({ modals }) => modals.length > 0)
  if (!alarm || isAsked) return null
  const { picture, causes, advice, refunded } = readAlarm(alarm, stationNum)
  return (
    <DialogModel show zIndex={ABOVE_ALL} label={alarm.name}>
      <div className={styles.alarm}>
        <h2>{alarm.name}</h2>
        {picture && (
          <AppImage
            className={styles.picture}
            src={asset(`/static-web-new/wechat/images/autowash/alarm/${picture}`)}
            mode="widthFix"
          />
        )}
        <div className={styles.text}>
          {causes.length > 0 && (
            <>
              <h3>可能原因</h3>
              <ul className={styles.causes}>
                {causes.map(cause => (
                  <li key={cause}>{cause}</li>
                ))}
              </ul>
            </>
          )}
          {advice && <p className={causes.length ? undefined : styles.lead}>{advice}</p>}
          <p>您需要将洗车机恢复到初始状态，才可重新洗车。{refunded && <b>本次费用已原路退回您的账户。</b>}</p>
        </div>
        <footer>
          <Button
            onClick={() => {
              // Calling the hotline also dismisses the alarm, just as the other button does.
              callHotLine(hotLineNumber(stationNum))
              onClose()
            }}
          >
            联系客服
          </Button>
          <Button look="quiet" onClick={onClose}>
            知道了
          </Button>
        </footer>
      </div>
    </DialogModel>
  )
}
