import { type CSSProperties, useState } from 'react'
import { showToast } from '@/platform/dialogs'
import { cellsOf, keyboardFor, nextCell, PLATE_CELLS, plateOf, START_CELLS } from '@/utils/plate'
import { PlateKeyboard } from './PlateKeyboard'
import styles from './plate.module.css'
import { useRoomForKeyboard } from './useRoomForKeyboard'

interface PlateNumberInputProps {
  /** A plate that the app knows or recognises. A new value fills the cells, unless the driver is typing. */
  defaultNumber?: string
  /** After the last cell the keyboard closes. Without this the first cell follows. */
  closesAtEnd?: boolean
  cellStyle?: CSSProperties
  /** Called when the keyboard closes, with an empty text if the plate is incomplete. */
  onSubmit: (plate: string) => void
  onKeyboard?: (open: boolean) => void
}

const NO_PLATE = '请输入正确车牌号'
const NO_CELL = -1
const ECO_CELL = PLATE_CELLS - 1

/** The last of the eight cells is only for new-energy cars. */
export function PlateNumberInput({
  defaultNumber = '',
  closesAtEnd,
  cellStyle,
  onSubmit,
  onKeyboard,
}: PlateNumberInputProps) {
  const [cells, setCells] = useState(START_CELLS)
  const [filledWith, setFilledWith] = useState('')
  const [focus, setFocus] = useState(NO_CELL)
  const row = useRoomForKeyboard(focus !== NO_CELL)

  if (defaultNumber !== filledWith) {
    setFilledWith(defaultNumber)
    // a plate that is recognised late must not mix with the one that the driver is typing
    if (defaultNumber && focus === NO_CELL) setCells(cellsOf(defaultNumber))
  }

  function open(cell: number) {
    setFocus(cell)
    onKeyboard?.(true)
  }

  function write(value: string) {
    const written = cells.with(focus, value)
    setCells(written)
    const isAtEnd = focus === (value ? ECO_CELL : 0)
    if (!closesAtEnd || !isAtEnd) return setFocus(nextCell(focus, !value))
    close(written)
    if (value && !plateOf(written)) showToast(NO_PLATE)
  }

  function close(held = cells) {
    setFocus(NO_CELL)
    onKeyboard?.(false)
    onSubmit(plateOf(held) ?? '')
  }

  function tapAbove(x: number, y: number) {
    const cell = [...(row.current?.children ?? [])].findIndex(element => {
      const { left, right, top, bottom } = element.getBoundingClientRect()
      return x >= left && x <= right && y >= top && y <= bottom
    })
    if (cell === NO_CELL) close()
    else setFocus(cell)
  }

  return (
    <div ref={row} className={styles.cells}>
      {cells.map((value, cell) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: a cell is identified by its position
          key={cell}
          type="button"
          className={`${styles.cell} ${cell === ECO_CELL ? styles.eco : ''} ${cell === focus ? styles.focus : ''}`}
          style={cellStyle}
          aria-label={`车牌第${cell + 1}位${value && ` ${value}`}`}
          onClick={() => open(cell)}
        >
          {value || (cell === ECO_CELL && <small>新能源</small>)}
        </button>
      ))}
      {focus !== NO_CELL && (
        <PlateKeyboard
          keyboard={keyboardFor(focus, cells[0])}
          bindclick={write}
          binddelete={() => write('')}
          onHide={() => (plateOf(cells) ? close() : showToast(NO_PLATE))}
          onLeave={close}
          onTapAbove={tapAbove}
        />
      )}
    </div>
  )
}
