/*
 * Shows a file name in a sheet whose promise resolves without a value, whether the user finishes
 * or cancels.
 */
import { openSheet } from './openSheet'
import { Sheet } from './Sheet'
import sheet from './sheet.module.css'

export const showInstaller = (fileName: string) =>
  openSheet<void>(close => (
    <Sheet app="安装器" note="不会真的安装" onCancel={close}>
      <p style={{ padding: '20px 0' }}>{fileName}</p>
      <button type="button" className={sheet.main} onClick={() => close()}>
        完成
      </button>
    </Sheet>
  ))
