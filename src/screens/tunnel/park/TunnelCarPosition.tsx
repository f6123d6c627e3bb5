/*
 * Draws the car in its lane from the machine's parking code. One code gives a finished picture;
 * otherwise the ground and the car are shown, with a warning and arrows where the code calls for
 * them. Two partial tables turn the code into a lane style and an arrow direction, and a code
 * without an entry leaves its part out.
 */
import { asset } from '@/constants/files'
import { MACHINE_CODE as Code } from '@/constants/machine'
import { type Way, WayArrows } from '@/machine/guide/WayArrows'
import styles from './park.module.css'

const picture = (name: string) => asset(`/static-web-new/wechat/images/autowash/${name}.png`)

/** A car that stands too far left has to go right. */
const ways: Partial<Record<Code, Way>> = {
  [Code.CODE_CONTINUE]: 'ahead',
  [Code.CODE_FORWORD]: 'back',
  [Code.CODE_LEFT]: 'right',
  [Code.CODE_RIGHT]: 'left',
}

/**
 * Only the sideways codes are listed, so the shifted lane and the warning picture appear together
 * or not at all.
 */
const sides: Partial<Record<Code, string>> = { [Code.CODE_LEFT]: styles.left, [Code.CODE_RIGHT]: styles.right }

export function TunnelCarPosition({ statusCode }: { statusCode?: Code }) {
  // Before the first report there is no code, and the plain ground and car are drawn.
  const side = statusCode === undefined ? undefined : sides[statusCode]
  const way = statusCode === undefined ? undefined : ways[statusCode]
  if (statusCode === Code.CODE_STOP)
    return (
      <div className={styles.lane}>
        <img className={styles.parked} src={picture('tunnel_car_stop_20211021')} alt="车已停好" />
      </div>
    )
  return (
    <div className={`${styles.lane} ${side ?? ''}`}>
      <img className={styles.ground} src={picture('landmark_tunnel_20210906')} alt="" />
      {side && <img className={styles.warning} src={picture('landmark_warning_20211008')} alt="" />}
      <img className={styles.car} src={picture('tunnel_car')} alt="车辆位置" />
      {way && (
        <svg className={styles.way} viewBox="0 0 32 60" aria-hidden>
          <WayArrows way={way} />
        </svg>
      )}
    </div>
  )
}
