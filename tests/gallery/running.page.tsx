/*
 * Shows what the driver sees while a wash runs: progress rings, the waiting modal in three states,
 * the notice to stay in the car and the emergency stop. The buttons for the waiting states are
 * made from the keys of `waits`, and the chosen entry is spread into the modal as its props. The
 * ring at 42 is the one drawn with an alarm.
 */
import { useState } from 'react'
import { MACHINE_CODE } from '@/constants/machine'
import { showToast } from '@/platform/dialogs'
import { EmergencyStop } from '@/running/EmergencyStop'
import { ManCarModal } from '@/running/ManCarModal'
import { ProgressRing } from '@/running/ProgressRing'
import { WashLoadingModal } from '@/running/WashLoadingModal'
import styles from './gallery.module.css'

/**
 * A new entry here gets its own button without further changes.
 */
const waits = {
  启动中: { washLoadingText: '洗车机启动中，请稍候...' },
  网络不佳: { washLoadingText: '洗车机启动中，请稍候...', startUpCountDown: 12 },
  完成: { washLoadingText: '启动成功', statusCode: MACHINE_CODE.CODE_DONE },
}

export default function RunningWash() {
  // Undefined keeps the modal out of the tree.
  const [wait, setWait] = useState<keyof typeof waits>()
  const [notice, setNotice] = useState(false)
  const show = (name: keyof typeof waits) => {
    setWait(name)
    // The timer calls `setWait` without an argument, which sets undefined and so removes the modal
    // after two seconds.
    setTimeout(setWait, 2000)
  }
  return (
    <div className={styles.stack}>
      <div className={styles.row}>
        {[0, 42, 100].map(progress => (
          <ProgressRing key={progress} className={styles.ring} progress={progress} alarm={progress === 42}>
            {progress}%
          </ProgressRing>
        ))}
      </div>
      {(Object.keys(waits) as (keyof typeof waits)[]).map(name => (
        <button key={name} type="button" className={styles.button} onClick={() => show(name)}>
          {name}
        </button>
      ))}
      <button type="button" className={styles.button} onClick={() => setNotice(true)}>
        请不要下车
      </button>
      <EmergencyStop
        className={styles.button}
        order={{ factoryNo: '1', orderNo: '1' }}
        waiting={{ text: '正在关闭洗车机...', seconds: 3 }}
        onStopped={() => showToast('已停止')}
      />
      {wait && <WashLoadingModal {...waits[wait]} />}
      <ManCarModal show={notice} onClose={() => setNotice(false)} />
    </div>
  )
}
