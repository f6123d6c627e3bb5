/**
 * Paints pins as small canvases and keeps them for reuse. `pinOf` looks in the cache first and
 * otherwise has `draw` size a canvas, put the optional label on top and the drop with its glyph
 * below it. Names without a look of their own get the usual one. Callers with the same name and
 * size share one canvas, so painting on it would change the pin everywhere.
 */
interface Look {
  fill: string
  ink: string
  /** SVG paths in a box of 24 by 24. */
  glyph: string
  tip?: string
}

const car =
  'M7 17m-2 0a2 2 0 1 0 4 0a2 2 0 1 0-4 0M17 17m-2 0a2 2 0 1 0 4 0a2 2 0 1 0-4 0M5 17H3V11L5 6H14L18 11H19A2 2 0 0 1 21 13V17H19M15 17H9M3 11H18'
const tick = 'M5 12.500L10 17.500L19.500 7'
const cross = 'M6.500 6.500L17.500 17.500M17.500 6.500L6.500 17.500'

const usual: Look = { fill: '#ffd500', ink: '#333', glyph: car }

const looks: Record<string, Look> = {
  m1: usual,
  m2: { fill: '#f06000', ink: '#fff', glyph: car },
  m3_tmaill: { fill: '#d8232a', ink: '#fff', glyph: 'M5 8H19L18 20H6ZM9 8V7A3 3 0 0 1 15 7V8' },
  m1_epidemic: { fill: '#0f8f5f', ink: '#fff', glyph: 'M12 5V19M5 12H19' },
  m5: { fill: '#71808f', ink: '#fff', glyph: 'M12 4A8 8 0 1 1 11.900 4M12 7.500V12L15 14' },
  yes_coupon: { fill: '#0b8f48', ink: '#fff', glyph: tick, tip: '可用券' },
  no_coupon: { fill: '#9aa1a8', ink: '#fff', glyph: cross, tip: '不可用券' },
  yes_equity: { fill: '#6a4fe0', ink: '#fff', glyph: tick, tip: '可用权益' },
  poi: { fill: '#e0392b', ink: '#fff', glyph: 'M12 8.500A3.500 3.500 0 1 1 11.900 8.500' },
}

/** Pins are drawn at the resolution of the screen, because drawing them scaled in each frame is slow. */
const RATIO = Math.min(globalThis.devicePixelRatio || 1, 2)
const WIDTH = 34
const HEIGHT = 40
const TIP = 26
const BIG = 1.45

/**
 * Drawn in a box of `WIDTH` by `HEIGHT`, with the point at (17, 39), the middle of the lower edge,
 * where the map layer anchors the picture.
 */
const DROP = 'M17 39C15 33 3 26 3 15.500A14 14 0 0 1 31 15.500C31 26 19 33 17 39Z'

function drawDrop(context: CanvasRenderingContext2D, { fill, ink, glyph }: Look) {
  const drop = new Path2D(DROP)
  context.shadowColor = 'rgb(0 0 0 / 30%)'
  context.shadowBlur = 6
  context.shadowOffsetY = 3
  context.fillStyle = fill
  context.fill(drop)
  // The shadow belongs to the filled drop only; left on, it would also fall from the outline and
  // the glyph.
  context.shadowColor = 'transparent'
  context.strokeStyle = '#fff'
  context.lineWidth = 1.8
  context.stroke(drop)
  // The glyph's box of 24 shrinks to 18, so it spans 8 to 26 across and stays centred on 17.
  context.translate(8, 6.5)
  context.scale(0.75, 0.75)
  context.strokeStyle = ink
  context.lineWidth = 2.2
  context.lineCap = 'round'
  context.lineJoin = 'round'
  context.stroke(new Path2D(glyph))
}

function drawTip(context: CanvasRenderingContext2D, text: string, width: number) {
  context.font = '600 12px -apple-system, "PingFang SC", "Noto Sans CJK SC", sans-serif'
  // Half the text's width plus 8 of padding on each side.
  const half = context.measureText(text).width / 2 + 8
  context.fillStyle = '#333'
  context.beginPath()
  context.roundRect(width / 2 - half, 1, half * 2, 20, 10)
  context.fill()
  context.fillStyle = '#fff'
  context.textAlign = 'center'
  context.fillText(text, width / 2, 15.5)
}

function draw(name: string, big: boolean) {
  const look = looks[name] ?? usual
  const scale = big ? BIG : 1
  // Only big pins have room for a label; for the others `top` is 0, which also switches off the
  // minimum width of 84 below.
  const top = big && look.tip ? TIP : 0
  // A big pin with a label is 84 wide, as 34 × 1.45 is only 49.3, and 58 + 26 = 84 high.
  const [width, height] = [Math.max(WIDTH * scale, top && 84), HEIGHT * scale + top]
  const canvas = document.createElement('canvas')
  canvas.width = Math.ceil(width * RATIO)
  canvas.height = Math.ceil(height * RATIO)
  const context = canvas.getContext('2d') as CanvasRenderingContext2D
  context.scale(RATIO, RATIO)
  if (top && look.tip) drawTip(context, look.tip, width)
  // Centres the drop under the label: (84 - 49.3) / 2 = 17.35 from the left.
  context.translate((width - WIDTH * scale) / 2, top)
  context.scale(scale, scale)
  drawDrop(context, look)
  // This `scale` brings the canvas back from screen pixels to layout size: at a ratio of 2 it is
  // 0.5.
  return { canvas, scale: 1 / RATIO }
}

const drawn = new Map<string, ReturnType<typeof draw>>()

export function pinOf(name: string, big = false) {
  const key = `${name} ${big}`
  const pin = drawn.get(key) ?? draw(name, big)
  drawn.set(key, pin)
  return pin
}
