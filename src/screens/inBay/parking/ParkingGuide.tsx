/*
 * Static advice on how to park before the wash, with one large picture of the right position and a
 * row of small good and bad examples. All of them reuse the same bay drawing, and a button calls
 * the hotline.
 */
import { IconArrowRight, IconCircleCheckFilled, IconCircleXFilled, IconPhone } from '@tabler/icons-react'
import { Card } from '@/components/parts/Card'
import { Tag } from '@/components/parts/Tag'
import { callHotLine } from '@/models/contact'
import styles from './guide.module.css'
import { ParkingBay } from './ParkingBay'

/**
 * The offsets produce the mistake each text names. The car's front edge lies at y 34, inside the
 * green zone that ends at 58; moved down by 34 it lies at 68, short of the zone. Moved right by
 * 26, the wheels reach x 136, across the frame line at 128. The texts also serve as list keys, so
 * they must differ.
 */
const tips = [
  { text: '居中停稳', isGood: true },
  { text: '车轮压框', isGood: false, right: 26 },
  { text: '车头未到', isGood: false, down: 34 },
]

export const ParkingGuide = () => (
  <div className="scrolls">
    <Card>
      <h2 className={styles.title}>
        确认车身停在黄框内
        <Tag tone="accent">勿压黄框</Tag>
      </h2>
      <div className={styles.bay}>
        <p>
          <span>
            车头到达
            <br />
            绿色区域
          </span>
          <IconArrowRight stroke={2.4} aria-hidden />
        </p>
        <ParkingBay />
      </div>
      <ul className={styles.tips}>
        {tips.map(({ text, isGood, ...place }) => (
          <li key={text}>
            <ParkingBay {...place} />
            <span className={isGood ? styles.good : styles.bad}>
              {isGood ? <IconCircleCheckFilled aria-hidden /> : <IconCircleXFilled aria-hidden />}
              {text}
            </span>
          </li>
        ))}
      </ul>
      <button type="button" className={styles.help} onClick={() => callHotLine()}>
        <IconPhone stroke={1.8} aria-hidden />
        联系客服
      </button>
    </Card>
  </div>
)
