/*
 * Draws the on-screen keyboard for number plates in a bottom dialog and reports what was tapped.
 * It keeps no state: the rows come from keyboardRows for the given layout, and the owner decides
 * what a character, a deletion or a way of closing means. The dialog fills the full height with a
 * clear mask, so the area above the keys is an element of its own that passes taps on by position.
 */
import { IconBackspace } from '@tabler/icons-react'
import { keyboardRows, type PLATE_KEYBOARD, type PlateKey } from '@/utils/plate'
import { DialogModel } from '../dialog/DialogModel'
import styles from './plate.module.css'

interface PlateKeyboardProps {
  keyboard: PLATE_KEYBOARD
  bindclick: (character: string) => void
  binddelete: () => void
  /**
   * For the 完成 button. The owner may refuse and leave the keyboard up, since nothing here closes
   * it.
   */
  onHide: () => void
  /**
   * For a close that the dialog itself requests, apart from 完成.
   */
  onLeave: () => void
  /**
   * Gets viewport coordinates, which can be compared directly with getBoundingClientRect of the
   * elements underneath.
   */
  onTapAbove: (x: number, y: number) => void
}

/** The keyboard lies in a layer over the page, which therefore gets no taps itself. */
export function PlateKeyboard({ keyboard, bindclick, binddelete, onHide, ...rest }: PlateKeyboardProps) {
  // The delete flag is looked at first, so the value of a delete key is never typed; it only
  // serves as the React key.
  const press = ({ value, delete: deletes }: PlateKey) => (deletes ? binddelete() : bindclick(value))
  return (
    <DialogModel
      show
      position="bottom"
      maskColor="transparent"
      bodyStyle={{ height: '100%' }}
      onRequestClose={rest.onLeave}
      label="车牌键盘"
    >
      <div className={styles.above} onClick={({ clientX, clientY }) => rest.onTapAbove(clientX, clientY)} aria-hidden />
      <div className={styles.keyboard} data-every-tap>
        <button type="button" className={styles.done} onClick={onHide}>
          完成
        </button>
        {keyboardRows(keyboard).map(keys => (
          <div key={keys[0]?.value} className={styles.row}>
            {keys.map(key => (
              <button
                key={key.value}
                type="button"
                disabled={key.disabled}
                aria-label={key.delete ? '删除' : undefined}
                onClick={() => press(key)}
              >
                {key.delete ? <IconBackspace /> : <span>{key.value}</span>}
              </button>
            ))}
          </div>
        ))}
      </div>
    </DialogModel>
  )
}
