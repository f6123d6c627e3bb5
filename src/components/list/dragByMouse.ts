const GLIDE = 400

interface Press {
  pointerType: string
  clientX: number
}

/** Lets a mouse drag what a finger scrolls: a row that snaps every `step` px, one slide at a time. */
export function dragByMouse(row: HTMLElement, { pointerType, clientX: from }: Press, step: number) {
  if (pointerType !== 'mouse') return
  const start = Math.round(row.scrollLeft / step)
  let way = 0

  const move = ({ clientX }: PointerEvent) => {
    way = from - clientX
    row.style.scrollSnapType = 'none'
    row.scrollLeft = start * step + way
  }
  const swallow = (click: Event) => click.stopPropagation()
  const drop = () => {
    removeEventListener('pointermove', move)
    if (way === 0) return
    const slide = start + (Math.abs(way) > step / 6 ? Math.sign(way) : 0)
    row.scrollTo({ left: slide * step, behavior: 'smooth' })
    // snapping at once would spare the row its way
    setTimeout(() => row.style.removeProperty('scroll-snap-type'), GLIDE)
    // a drag is no click
    row.addEventListener('click', swallow, { capture: true })
    setTimeout(() => row.removeEventListener('click', swallow, { capture: true }))
  }
  addEventListener('pointermove', move)
  addEventListener('pointerup', drop, { once: true })
}
