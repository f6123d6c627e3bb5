/*
 * Tells how the planning of a route stands and offers the matching buttons. It keeps no state: the
 * text follows from which of `locate`, `route` and `failed` are set.
 */
import { IconMapPinFilled } from '@tabler/icons-react'
import { Button } from '@/components/parts/Button'
import { CloseButton } from '@/components/parts/CloseButton'
import styles from './routeBar.module.css'
import type { Route } from './routeStations'

interface RouteBarProps {
  title: string
  /**
   * Given only while location is off; its presence brings both the notice and the button to turn
   * it on.
   */
  locate?: () => void
  route?: Route
  /**
   * Has no effect while a `route` is present, whose text then stays.
   */
  failed: boolean
  retry: () => void
  search: () => void
  close: () => void
}

function textOf({ line, markers }: Route) {
  // Stations are checked first, so an empty `line` matters only when there are no markers.
  if (markers.length) return `沿途有 ${markers.length} 个站点，点图标看排队`
  return line.length ? '沿途没有站点，可以换个地点' : '没有找到路线，可以换个地点'
}

export const RouteBar = ({ title, locate, route, failed, retry, search, close }: RouteBarProps) => (
  <section className={styles.bar} aria-label="路线">
    <IconMapPinFilled aria-hidden />
    <p role="status">
      <b>{title}</b>
      {route && textOf(route)}
      {failed && !route && '路线规划失败'}
      {locate && '定位未开启，无法规划路线'}
      {!locate && !failed && !route && '正在规划路线...'}
    </p>
    <CloseButton label="结束路线" onClick={close} />
    <div>
      {locate && <Button onClick={locate}>开启</Button>}
      {failed && !route && <Button onClick={retry}>重试</Button>}
      <Button look="quiet" onClick={search}>
        换个地点
      </Button>
    </div>
  </section>
)
