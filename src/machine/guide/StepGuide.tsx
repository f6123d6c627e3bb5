/*
 * Leads the driver through a page by lighting one part after another and explaining it. StepGuide
 * lays a transparent dialog over the page, and Steps measures the current target against its own
 * layer to place the light and the text. A tap anywhere on the layer goes one step on, and the tap
 * on the last step calls onDone.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import { DialogModel } from '@/components/dialog/DialogModel'
import styles from './stepGuide.module.css'

interface GuideStep {
  /** A CSS selector. */
  target: string
  text: string
}

/**
 * At least one step is required, which is why steps[0] can stand in when the index finds no step.
 */
export type GuideSteps = [GuideStep, ...GuideStep[]]

interface StepGuideProps {
  show: boolean
  label: string
  steps: GuideSteps
  onDone: () => void
}

/** Between the part that is lit and its explanation. */
const GAP = 16

/** Relative to the layer, because both may still be sliding in with their page. */
function placesOf(target: string, layer: HTMLElement) {
  // A selector may match several elements. Those without a box, such as hidden ones, are skipped,
  // and the last of the rest is lit.
  const part = [...document.querySelectorAll(target)].findLast(one => one.getClientRects().length > 0)
  if (!part) return undefined
  const { top, left, width, bottom } = part.getBoundingClientRect()
  const ground = layer.getBoundingClientRect()
  // on a small phone, the foot of the page covers the end of a long part
  const end = Math.min(bottom, part.closest('.scrolls')?.getBoundingClientRect().bottom ?? bottom)
  // The text goes to the side with more room. In a layer 800 high with a part from 500 to 600,
  // there are 500 above and 200 below, so the text gets a bottom of 800 - 500 + 16 = 316.
  const [above, below] = [top - ground.top, ground.bottom - end]
  return {
    light: { top: above, left: left - ground.left, width, height: end - top },
    text: above > below ? { bottom: ground.height - above + GAP } : { top: end - ground.top + GAP },
  }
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
  const [places, setPlaces] = useState<ReturnType<typeof placesOf>>()
  const { target, text } = steps[index] ?? steps[0]
  // Measures before the browser paints, so a new step doesn't first appear with the light of the
  // old one. If the target isn't found, the places are undefined and the text shows without a
  // light.
  useLayoutEffect(() => {
    const light = () => layer.current && setPlaces(placesOf(target, layer.current))
    light()
    addEventListener('resize', light)
    return () => removeEventListener('resize', light)
  }, [target])
  const isLast = index + 1 === steps.length
  return (
    <button
      ref={layer}
      type="button"
      className={styles.layer}
      data-every-other-tap
      onClick={() => (isLast ? onDone() : setIndex(index + 1))}
    >
      {places && <span className={styles.light} style={places.light} />}
      <span className={styles.text} style={places?.text}>
        {text}
        <b>{isLast ? '知道了' : '下一步'}</b>
      </span>
    </button>
  )
}
