/*
 * Offers a found version, with a button whose meaning follows the status of useUpdate: start, try
 * again after a failure, or install what has been downloaded. During the download a progress bar
 * takes the place of the button and the close cross is gone, so no second download can be started
 * from here.
 */
import type { AppVersion } from '@/api/system'
import { DialogModel } from '@/components/dialog/DialogModel'
import { Button } from '@/components/parts/Button'
import { CloseButton } from '@/components/parts/CloseButton'
import { EUpdateForce } from '@/constants/system'
import { useNoMachineAtWork } from '@/machine/state/atWork'
import styles from './update.module.css'
import picture from './update.svg'
import { useUpdate } from './useUpdate'

interface UpdateDialogProps {
  update: AppVersion
  onClose: () => void
}

/** A forced update can't be refused. */
export function UpdateDialog({ update, onClose }: UpdateDialogProps) {
  const { status, percent, start } = useUpdate(update)
  // Goes further than the page check in AppUpdateModal: as a hook it can also hide a dialog that
  // is already open.
  const mayCover = useNoMachineAtWork()
  // The notes may mark their line breaks in HTML or as plain ones. Both split the text, so the
  // marks themselves aren't shown.
  const notes = update.versionDesc?.split(/<br ?\/?>|\n/)
  return (
    <DialogModel show={mayCover} label="版本更新">
      <div className={styles.card}>
        <img src={picture} alt="" />
        <div className={styles.content}>
          <h2>版本更新</h2>
          {notes?.map(line => (
            <p key={line}>{line}</p>
          ))}
          {status === 'failed' && (
            <p className={styles.failed} role="alert">
              下载失败，请重试
            </p>
          )}
          {status === 'downloading' ? (
            <Progress percent={percent} />
          ) : (
            <Button className={styles.start} onClick={start}>
              {status === 'downloaded' ? '立即安装' : '立即更新'}
            </Button>
          )}
        </div>
      </div>
      {status !== 'downloading' && update.updateStatus !== EUpdateForce.mandatory && (
        <CloseButton isBelow onClick={onClose} />
      )}
    </DialogModel>
  )
}

const Progress = ({ percent }: { percent: number }) => (
  <div className={styles.progress}>
    <h3>下载中</h3>
    <div className={styles.track} role="progressbar" aria-label="下载中" aria-valuenow={percent}>
      <div style={{ width: `${percent}%` }} />
    </div>
    {percent}%
  </div>
)
