/*
 * Draws a text as a QR code in SVG, with the encoder loaded on demand: a failed load shows the
 * failure view, a pending one a progress element.
 */
import { useModule } from '@/loading/useModule'
import { StateView } from '../parts/StateView'

interface QrCodeProps {
  text: string
  label: string
}

/**
 * Makes one path out of all dark cells, rather than an element for each. A dark cell in column 2
 * of row 1 adds "M2 1h1v1h-1z", a closed unit square.
 */
function pathOf(cells: boolean[][]) {
  let path = ''
  cells.forEach((row, y) => {
    row.forEach((dark, x) => {
      if (dark) path += `M${x} ${y}h1v1h-1z`
    })
  })
  return path
}

export function QrCode({ text, label }: QrCodeProps) {
  const { module, loss } = useModule(() => import('qr'))
  if (loss) return <StateView {...loss} isPart />
  if (!module) return <div role="progressbar" aria-label="加载中" />
  // The raw form is a square matrix of booleans that includes the border of one light cell, so its
  // length serves as both sides of the viewBox and one cell is one unit.
  const cells = module.encodeQR(text, 'raw', { border: 1 })
  return (
    <svg
      viewBox={`0 0 ${cells.length} ${cells.length}`}
      shapeRendering="crispEdges"
      role="img"
      aria-label={label}
      data-text={text}
    >
      <rect width="100%" height="100%" fill="#fff" />
      <path d={pathOf(cells)} />
    </svg>
  )
}
