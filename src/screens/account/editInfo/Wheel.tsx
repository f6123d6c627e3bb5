/*
 * Shows a scrollable column of numbers in which one is selected, either by a tap or by letting the
 * wheel come to rest. The parent owns the value: both ways report through onChange, and the layout
 * effect then scrolls to the row of the value that comes back. The row height is measured from the
 * first button, so all rows have to be equally high.
 */
import { useLayoutEffect, useRef } from 'react'
import { heightOf } from '@/platform/sizes'
import styles from './datePicker.module.css'

interface WheelProps {
  unit: string
  values: number[]
  value: number
  onChange: (value: number) => void
}

/** The milliseconds without a scroll event after which the wheel counts as standing still. */
const REST = 120

export function Wheel({ unit, values, value, onChange }: WheelProps) {
  const list = useRef<HTMLDivElement>(null)
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined)
  const index = values.indexOf(value)

  const row = () => heightOf(list.current?.querySelector('button'))

  // biome-ignore lint/correctness/useExhaustiveDependencies: when the wheel gets fewer values, the browser scrolls it
  useLayoutEffect(() => {
    list.current?.scrollTo({ top: index * row() })
    // A timer still pending holds a settle with the former value and values, so it is cancelled
    // before the effect runs again and on unmount.
    return () => clearTimeout(resting.current)
  }, [index, values.length])

  function settle() {
    // With rows 40 high, a scrollTop of 90 gives 2.25 and so index 2. An index outside the list
    // yields undefined, and then nothing is reported.
    const settled = values[Math.round((list.current?.scrollTop ?? 0) / row())]
    if (settled !== undefined && settled !== value) onChange(settled)
  }

  function scroll() {
    clearTimeout(resting.current)
    resting.current = setTimeout(settle, REST)
  }

  return (
    <div ref={list} className={styles.wheel} role="listbox" aria-label={unit} onScroll={scroll}>
      {values.map(one => (
        <button
          key={one}
          type="button"
          role="option"
          aria-selected={one === value}
          tabIndex={one === value ? 0 : -1}
          onClick={() => onChange(one)}
        >
          {one}
          {unit}
        </button>
      ))}
    </div>
  )
}
