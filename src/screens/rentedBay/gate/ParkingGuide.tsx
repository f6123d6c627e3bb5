/*
 * Shows how the car has to stand in the bay, with one large drawing of the right position and
 * small examples of right and wrong ones, next to buttons for the film and the hotline. Every
 * drawing uses the same Bay, and only the transform given to the car differs.
 */
import { IconCheck, IconHeadset, IconPlayerPlay, IconX } from '@tabler/icons-react'
import { settings } from '@/constants/settings'
import { CarTop } from '@/machine/car/CarTop'
import { callHotLine } from '@/models/contact'
import styles from './parking.module.css'

/**
 * Drawn in a space of 157 by 300, which the view boxes below rely on. The car comes last so that
 * it covers the frame where they overlap.
 */
const Bay = ({ car }: { car?: string }) => (
  <>
    <rect width="157" height="300" rx="8" fill="#dfe6eb" />
    <rect x="17" y="16" width="123" height="46" rx="6" fill="#8fd6ab" />
    <rect x="14" y="13" width="129" height="274" rx="8" fill="none" stroke="#ffc400" strokeWidth="6" />
    <CarTop transform={car} />
  </>
)

/**
 * SVG applies the list from right to left, so the car is scaled first and then moved: its point
 * 100,100 lands at 83.5,104.
 */
const STRAIGHT = 'translate(27 32) scale(.565 .72)'

/**
 * The slanted car is placed as usual and then turned 14 degrees around 78,150. The last one stands
 * 43 units further left, at -16 and not 27; the small view box runs from -10 to 167 to leave room
 * at the sides.
 */
const examples = [
  { text: '车身停正', car: STRAIGHT, isGood: true },
  { text: '不要停斜', car: 'rotate(14 78 150) translate(27 32) scale(.565 .72)' },
  { text: '不要压线', car: 'translate(-16 32) scale(.565 .72)' },
]

export const ParkingGuide = ({ onShowVideo }: { onShowVideo: () => void }) => (
  <div className={styles.guide}>
    <button type="button" className={styles.video} onClick={onShowVideo}>
      <IconPlayerPlay stroke={2} aria-hidden />
      如何洗车
    </button>
    <h2>确认车身停在黄框内</h2>
    <div className={styles.bay}>
      <span className={styles.frame}>勿压黄框</span>
      <svg viewBox="0 0 157 300" role="img" aria-label="车头在绿色区域，车身在黄框内">
        <Bay car={STRAIGHT} />
      </svg>
      <p className={styles.front}>
        车头到达
        <b>绿色区域</b>
      </p>
    </div>
    <ul className={styles.examples}>
      {examples.map(({ text, car, isGood }) => (
        <li key={text} className={isGood ? styles.good : undefined}>
          <svg viewBox="-10 0 177 300" aria-hidden>
            <Bay car={car} />
          </svg>
          <span>
            {isGood ? <IconCheck stroke={3} aria-hidden /> : <IconX stroke={3} aria-hidden />}
            {text}
          </span>
        </li>
      ))}
    </ul>
    <button type="button" className={styles.contact} onClick={() => callHotLine(settings.bayPhone)}>
      <IconHeadset stroke={1.6} aria-hidden />
      联系客服
    </button>
  </div>
)
