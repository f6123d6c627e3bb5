/*
 * Draws the wash modes as cards to choose from and, below them, the steps of the selected mode.
 * `modeView` prepares the prices, badge and scores, and `modeSteps` supplies the steps, so this
 * code only lays them out. It keeps no selection of its own: a tap goes out through `onSelect`,
 * and a card is marked once the parent passes its mode back as `current`.
 */
import { sameId } from '@/api/records'
import { asset } from '@/constants/files'
import type { WashMode } from '@/models/washMode'
import { modeSteps } from './modeSteps'
import styles from './modes.module.css'
import { type ModeView, modeView } from './modeView'

const steps = asset('/static-web-new/wechat/images-new/autowash')
const offers = asset('/carwash/activity')

/**
 * The keys are the values that `badgeOf` in modeView.ts returns; a new kind of badge needs an
 * entry here before a card can show it.
 */
const badges = {
  smooth: { name: '畅洗', picture: `${offers}/washSmooth/smoothMark.png` },
  offer: { name: '特惠', picture: `${offers}/specialOffer/activeCard.png` },
  hot: { name: '热门', picture: `${steps}/wash_hotModel.png` },
}

interface ModeCardsProps {
  modes: WashMode[]
  current?: WashMode
  onSelect: (mode: WashMode) => void
}

export function ModeCards({ modes, current, onSelect }: ModeCardsProps) {
  // A single mode gets one wide card, for which `CardContent` leaves out the two scores.
  const isOnly = modes.length === 1
  return (
    <>
      <div className={styles.modes}>
        {modes.map(mode => (
          <button
            key={mode.id}
            type="button"
            className={isOnly ? styles.wide : styles.card}
            aria-pressed={sameId(mode.id, current?.id)}
            onClick={() => onSelect(mode)}
          >
            <CardContent view={modeView(mode)} isWide={isOnly} />
          </button>
        ))}
      </div>
      <WashSteps modeCode={current?.carWashModeCode} />
    </>
  )
}

/**
 * `fullPrice` is set only if it is above the price, so a struck-through amount appears only where
 * the driver pays less than it.
 */
function CardContent({ view, isWide }: { view: ModeView; isWide: boolean }) {
  const badge = view.badge && badges[view.badge]
  return (
    <>
      {badge && <img className={styles.badge} src={badge.picture} alt={badge.name} />}
      <span className={styles.name}>
        <b>{view.name}</b> {view.minutes && `(${view.minutes}min)`}
      </span>
      <span className={styles.price}>
        <b>{view.price}元</b> {view.fullPrice && <s>{view.fullPrice}元</s>}
      </span>
      {!isWide && (
        <>
          <Score name="干净程度" percent={view.clean} />
          <Score name="风干效果" percent={view.dry} />
        </>
      )}
    </>
  )
}

/**
 * `percent` is the width of the inner bar. `modeView` caps it at 100; a score of 4 out of 5
 * arrives as 80 and fills four fifths.
 */
const Score = ({ name, percent }: { name: string; percent: number }) => (
  <span className={styles.score}>
    {name}
    <i>
      <i style={{ width: `${percent}%` }} />
    </i>
  </span>
)

/**
 * Draws nothing while no mode is selected or if its code has no steps listed. The names serve as
 * keys, so they must differ within a mode.
 */
function WashSteps({ modeCode }: { modeCode?: string }) {
  const list = modeSteps(modeCode)
  if (list.length === 0) return null
  return (
    <ol className={styles.steps}>
      {list.map(({ name, picture, up }) => (
        <li key={name}>
          <img src={`${steps}/wash_iconActive_${picture}.png`} alt="" />
          <span>
            {name}
            {up && <img className={styles.up} src={`${steps}/wash_up_icon.png`} alt="加强" />}
          </span>
        </li>
      ))}
    </ol>
  )
}
