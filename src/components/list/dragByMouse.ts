const GLIDE = 400

interface Press {
  pointerType: string
  clientX: number
}

/** Browsers scroll a row by touch, but not when a mouse drags it. */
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
    // snapping again at once would make the row jump instead of glide
    setTimeout(() => row.style.removeProperty('scroll-snap-type'), GLIDE)
    // the end of a drag must not count as a click on the slide
    row.addEventListener('click', swallow, { capture: true })
    setTimeout(() => row.removeEventListener('click', swallow, { capture: true }))
  }
  addEventListener('pointermove', move)
  addEventListener('pointerup', drop, { once: true })
}
