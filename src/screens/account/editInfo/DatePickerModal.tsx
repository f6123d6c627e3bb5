/*
 * Offers wheels for year, month and day, from 1920 up to today. The picker keeps the choice in
 * state and fits month and day to the valid range on each render, so the wheels and the submitted
 * text agree.
 */
import { useState } from 'react'
import { DialogModel } from '@/components/dialog/DialogModel'
import { getDateFormat } from '@/utils/dates'
import styles from './datePicker.module.css'
import { Wheel } from './Wheel'

interface DatePickerModalProps {
  show: boolean
  /** As YYYY-MM-DD. An empty text means today. */
  date: string
  onClose: () => void
  onSubmit: (date: string) => void
}

const FIRST_YEAR = 1920

/**
 * Both ends are included: upTo(3) gives 1, 2, 3 and upTo(1922, 1920) gives 1920, 1921, 1922.
 */
const upTo = (last: number, first = 1) => Array.from({ length: last - first + 1 }, (_, index) => first + index)

type Day = [number, number, number]

function readDay(date: string): Day {
  const [year = FIRST_YEAR, month = 1, day = 1] = date.split('-').map(Number)
  return [year, month, day]
}

/**
 * Pads to two digits, so 2024, 3, 5 becomes 2024-03-05.
 */
const toText = (parts: Day) => parts.map(part => String(part).padStart(2, '0')).join('-')

export const DatePickerModal = ({ show, date, onClose, onSubmit }: DatePickerModalProps) => (
  <DialogModel show={show} position="bottom" toggleShow={onClose} onRequestClose={onClose} label="选择日期">
    <Picker date={date} onClose={onClose} onSubmit={onSubmit} />
  </DialogModel>
)

function Picker({ date, onClose, onSubmit }: Omit<DatePickerModalProps, 'show'>) {
  const [thisYear, thisMonth, today] = readDay(getDateFormat(0, 'Y-M-D'))
  // Read on the first render only; a later change of `date` doesn't reach a picker that is already
  // mounted.
  const [chosen, setChosen] = useState(() => readDay(date || getDateFormat(0, 'Y-M-D')))

  const year = chosen[0]
  const months = upTo(year === thisYear ? thisMonth : 12)
  // If today is in March, switching from December of last year to this year gives 3.
  const month = Math.min(chosen[1], months.length)
  // Months count from 1 here but from 0 in Date, so day 0 is the last day of the chosen month: new
  // Date(2024, 2, 0) is 29 February.
  const days = upTo(year === thisYear && month === thisMonth ? today : new Date(year, month, 0).getDate())
  // 31 January moved to February 2023 becomes 28. The wheels pass on the cut value, so going back
  // to January leaves 28.
  const day = Math.min(chosen[2], days.length)

  return (
    <div className={styles.panel}>
      <header>
        <button type="button" onClick={onClose}>
          取消
        </button>
        <h2>选择日期</h2>
        <button type="button" onClick={() => onSubmit(toText([year, month, day]))}>
          确定
        </button>
      </header>
      <div className={styles.wheels}>
        <Wheel
          unit="年"
          values={upTo(thisYear, FIRST_YEAR)}
          value={year}
          onChange={next => setChosen([next, month, day])}
        />
        <Wheel unit="月" values={months} value={month} onChange={next => setChosen([year, next, day])} />
        <Wheel unit="日" values={days} value={day} onChange={next => setChosen([year, month, next])} />
      </div>
    </div>
  )
}
