/*
 * Offers how the fuel cap is opened and how the fuel is paid, as two cards of tiles. The choices
 * themselves live with the parent, which gets them through choose. The state kept here only
 * decides whether an explanation is showing. A tile that is off still takes taps, and its card
 * answers with the reason instead of a choice.
 */
import { IconCreditCard, IconDeviceMobile, IconHandFinger, IconRobot } from '@tabler/icons-react'
import type { ReactNode } from 'react'
import { useState } from 'react'
import { Card } from '@/components/parts/Card'
import { CloseButton } from '@/components/parts/CloseButton'
import { Cover, OilPay } from '@/constants/refuelling'
import styles from './choices.module.css'
import type { coverLimits } from './wishes'

interface TileProps {
  icon: ReactNode
  label: string
  chosen: boolean
  /** The tile can't be chosen, but a tap still tells the reason. */
  isOff: boolean
  onTap: () => void
}

/**
 * The button isn't disabled when off, since a disabled one would swallow the tap. A choice that is
 * off is shown neither as pressed nor as remembered, even if chosen is still true.
 */
const Tile = ({ icon, label, chosen, isOff, onTap }: TileProps) => (
  <button
    type="button"
    className={`${styles.tile} ${isOff ? styles.off : ''}`}
    aria-pressed={chosen && !isOff}
    onClick={onTap}
  >
    {icon}
    {label}
    {chosen && !isOff && <small>记住</small>}
  </button>
)

interface CoverChoiceProps {
  chosen?: Cover
  /**
   * Here self and robot are true when that way is barred, not when it is allowed.
   */
  limits: ReturnType<typeof coverLimits>
  choose: (cover: Cover) => void
}

export function CoverChoice({ chosen, limits, choose }: CoverChoiceProps) {
  // The barred tile whose reason is showing, if there is one.
  const [asked, setAsked] = useState<Cover>()
  // Drops the reason during render once its tile is no longer barred, so an outdated one is never
  // painted. The state is then undefined and the condition fails, which keeps this from looping.
  if (asked && !(asked === Cover.self ? limits.self : limits.robot)) setAsked(undefined)
  const tap = (cover: Cover, isOff: boolean) => {
    // A second tap on the same barred tile hides the reason again. With the robot barred, the
    // first tap sets asked to robot and the next one to undefined. Tapping an available tile
    // clears it too.
    setAsked(isOff && asked !== cover ? cover : undefined)
    if (!isOff) choose(cover)
  }
  return (
    <Card title="油箱盖打开方式">
      <div className={styles.tiles}>
        <Tile
          icon={<IconHandFinger stroke={1.4} aria-hidden />}
          label="自己开"
          chosen={chosen === Cover.self}
          isOff={limits.self}
          onTap={() => tap(Cover.self, limits.self)}
        />
        <Tile
          icon={<IconRobot stroke={1.4} aria-hidden />}
          label="机器人帮我开"
          chosen={chosen === Cover.robot}
          isOff={limits.robot}
          onTap={() => tap(Cover.robot, limits.robot)}
        />
      </div>
      {asked && (
        <p className={styles.reason} role="status">
          {limits.reason}
        </p>
      )}
    </Card>
  )
}

interface PayChoiceProps {
  chosen?: OilPay
  takesPhone: boolean
  choose: (pay: OilPay) => void
}

export function PayChoice({ chosen, takesPhone, choose }: PayChoiceProps) {
  // The notice is open from the start where phone payment is missing. Closing it sets this flag,
  // and tapping the barred phone tile clears it, which brings the notice back.
  const [isTold, setTold] = useState(false)
  return (
    <Card title="支付方式">
      {!takesPhone && !isTold && (
        <p className={styles.notice} role="status">
          本站点仅配置加油卡支付，该模式需自己开盖
          <CloseButton onClick={() => setTold(true)} />
        </p>
      )}
      <div className={styles.tiles}>
        <Tile
          icon={<IconDeviceMobile stroke={1.4} aria-hidden />}
          label="手机支付"
          chosen={chosen === OilPay.phone}
          isOff={!takesPhone}
          onTap={() => (takesPhone ? choose(OilPay.phone) : setTold(false))}
        />
        <Tile
          icon={<IconCreditCard stroke={1.4} aria-hidden />}
          label="加油卡"
          chosen={chosen === OilPay.card}
          isOff={false}
          onTap={() => choose(OilPay.card)}
        />
      </div>
    </Card>
  )
}
