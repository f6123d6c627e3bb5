import { useLayoutEffect, useState } from 'react'
import { DialogModel } from '@/components/dialog/DialogModel'
import styles from './stepGuide.module.css'

export interface GuideStep {
  /** Selects the part of the page that the step is about. */
  target: string
  text: string
}

interface StepGuideProps {
  isOpen: boolean
  label: string
  steps: GuideStep[]
  /** The last step was tapped. */
  onDone: () => void
}

interface Place {
  top: number
  left: number
  width: number
  height: number
}

/** Where the part lies in the phone-wide column. */
function placeOf(target: string): Place | undefined {
  const parts = [...document.querySelectorAll(target)].filter(part => part.getClientRects().length > 0)
  const part = parts.at(-1)
  if (!part) return undefined
  const { top, left, width, height } = part.getBoundingClientRect()
  const column = document.body.getBoundingClientRect()
  return { top: top - column.top, left: left - column.left, width, height }
}

/** Leads round a page: lights one part of it after the other, a tap each. */
export function StepGuide({ isOpen, label, steps, onDone }: StepGuideProps) {
  const [index, setIndex] = useState(0)
  const [place, setPlace] = useState<Place>()
  const step = steps[index]
  useLayoutEffect(() => setPlace(isOpen ? placeOf(step.target) : undefined), [isOpen, step])
  const next = () => (index + 1 < steps.length ? setIndex(index + 1) : onDone())
  const isLow = !!place && place.top > document.body.clientHeight / 2
  return (
    <DialogModel
      ifShow={isOpen}
      label={label}
      maskColor="transparent"
      onRequestClose={onDone}
      bodyStyle={{ position: 'absolute', inset: 0 }}
    >
      <button type="button" className={styles.layer} onClick={next}>
        {place && <span className={styles.light} style={place} />}
        <span
          className={styles.text}
          style={
            place && (isLow ? { bottom: `calc(100% - ${place.top - 16}px)` } : { top: place.top + place.height + 16 })
          }
        >
          {step.text}
          <b>{index + 1 < steps.length ? '下一步' : '知道了'}</b>
        </span>
      </button>
    </DialogModel>
  )
}
