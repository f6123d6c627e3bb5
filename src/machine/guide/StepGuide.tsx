import { useLayoutEffect, useRef, useState } from 'react'
import { DialogModel } from '@/components/dialog/DialogModel'
import styles from './stepGuide.module.css'

interface GuideStep {
  /** A CSS selector. */
  target: string
  text: string
}

export type GuideSteps = [GuideStep, ...GuideStep[]]

interface StepGuideProps {
  show: boolean
  label: string
  steps: GuideSteps
  onDone: () => void
}

interface Place {
  top: number
  left: number
  width: number
  height: number
}

/** Relative to the layer, because both may still be sliding in with their page. */
function placeOf(target: string, layer: HTMLElement): Place | undefined {
  const part = [...document.querySelectorAll(target)].findLast(one => one.getClientRects().length > 0)
  if (!part) return undefined
  const { top, left, width, height } = part.getBoundingClientRect()
  const ground = layer.getBoundingClientRect()
  return { top: top - ground.top, left: left - ground.left, width, height }
}

export const StepGuide = ({ show, label, ...rest }: StepGuideProps) => (
  <DialogModel
    show={show}
    label={label}
    maskColor="transparent"
    onRequestClose={rest.onDone}
    bodyStyle={{ position: 'absolute', inset: 0, animation: 'none' }}
  >
    <Steps {...rest} />
  </DialogModel>
)

function Steps({ steps, onDone }: Pick<StepGuideProps, 'steps' | 'onDone'>) {
  const layer = useRef<HTMLButtonElement>(null)
  const [index, setIndex] = useState(0)
  const [place, setPlace] = useState<Place>()
  const { target, text } = steps[index] ?? steps[0]
  useLayoutEffect(() => {
    const light = () => layer.current && setPlace(placeOf(target, layer.current))
    light()
    addEventListener('resize', light)
    return () => removeEventListener('resize', light)
  }, [target])
  const isLast = index + 1 === steps.length
  const isLow = !!place && place.top > document.body.clientHeight / 2
  return (
    <button
      ref={layer}
      type="button"
      className={styles.layer}
      onClick={() => (isLast ? onDone() : setIndex(index + 1))}
    >
      {place && <span className={styles.light} style={place} />}
      <span
        className={styles.text}
        style={
          place && (isLow ? { bottom: `calc(100% - ${place.top - 16}px)` } : { top: place.top + place.height + 16 })
        }
      >
        {text}
        <b>{isLast ? '知道了' : '下一步'}</b>
      </span>
    </button>
  )
}
