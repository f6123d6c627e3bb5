/*
 * Draws the lower part of the start screen: a line of state, the wash modes and a foot bar with
 * two links and one main button. It keeps no state of its own. A tap on a mode goes up through
 * `choose` and comes back as a new `modes.mode`, and the main button hands over to `step.next` or
 * `call`. While there are no modes, placeholders take their place, or a retry button after a
 * failed load.
 */
import { IconClipboardList, IconShieldCheck } from '@tabler/icons-react'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { ModeSelector } from './ModeSelector'
import styles from './start.module.css'
import type { GantryStart } from './useGantryStart'

/**
 * With `showBtn` false the notice page has no buttons, so it is there for reading and takes no new
 * decision.
 */
const openNotice = () => navigateTo(pages.gantry.unfitCars({ showBtn: false }))
const openChecklist = () => navigateTo(pages.gantry.ready({ btnText: '返回', isBack: true }))

/**
 * The next button needs both a ready view and a mode: if the car is parked but no mode has been
 * settled yet, it stays disabled. A view that calls the service has no `isReady`, so the call
 * button takes its place instead of a disabled one.
 */
export function ModeFooter({ start: { view, modes, goods, choose, step, call } }: { start: GantryStart }) {
  return (
    <div className={styles.foot}>
      <div className={`${styles.state} ${view.isReady ? styles.ready : ''}`}>
        <p>{view.footer}</p>
        {modes.modes.length > 0 ? (
          <ModeSelector modes={modes.modes} chosen={modes.mode} onChoose={choose} />
        ) : (
          <div className={styles.places}>
            {goods.failed ? (
              <Button look="quiet" onClick={goods.reload}>
                服务模式获取失败，点击重试
              </Button>
            ) : (
              [1, 2, 3].map(place => <Skeleton key={place} width={84} height={72} />)
            )}
          </div>
        )}
      </div>
      <FootBar>
        <button type="button" className={styles.link} onClick={openNotice}>
          <IconClipboardList stroke={1.6} aria-hidden />
          注意事项
        </button>
        <button type="button" className={styles.link} onClick={openChecklist}>
          <IconShieldCheck stroke={1.6} aria-hidden />
          安全准备
        </button>
        {view.callsService ? (
          <Button onClick={call}>联系客服</Button>
        ) : (
          <Button disabled={!view.isReady || !modes.mode} busy={step.isChecking} onClick={step.next}>
            下一步
          </Button>
        )}
      </FootBar>
    </div>
  )
}
