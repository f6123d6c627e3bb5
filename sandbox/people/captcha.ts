/*
 * Draws a picture with random characters and returns it as base64 PNG together with its text,
 * which the caller needs to check an answer. Characters and scratches both become plain lines, and
 * `paint` turns those into pixels by measuring how far each pixel is from each line. Nothing is
 * kept between calls.
 */
import { encodePng } from '../service/png'

const WIDTH = 328
const HEIGHT = 102
const LENGTH = 4
const STROKE = 4.6

type Point = [x: number, y: number]
type Colour = [red: number, green: number, blue: number]
interface Line {
  from: Point
  to: Point
  width: number
  colour: Colour
}

/** Only characters that can't be confused, on a field 10 wide and 14 high. */
const glyphs: Record<string, string> = {
  A: '0,14 5,0 10,14|2,9.5 8,9.5',
  E: '9,0 0,0 0,14 9,14|0,7 7,7',
  F: '9,0 0,0 0,14|0,7 7,7',
  H: '0,0 0,14|10,0 10,14|0,7 10,7',
  K: '0,0 0,14|9,0 0,8|3,5.5 9,14',
  L: '0,0 0,14 9,14',
  M: '0,14 0,0 5,8 10,0 10,14',
  N: '0,14 0,0 9,14 9,0',
  T: '0,0 10,0|5,0 5,14',
  W: '0,0 2.5,14 5,4 7.5,14 10,0',
  X: '0,0 10,14|10,0 0,14',
  Y: '0,0 5,7 10,0|5,7 5,14',
  4: '7,14 7,0 0,10 10,10',
  7: '0,0 9,0 3,14',
}

const inks: Colour[] = [
  [38, 70, 120],
  [150, 60, 40],
  [40, 110, 80],
  [96, 56, 130],
]

const between = (low: number, high: number) => low + Math.random() * (high - low)
const pick = <Item>(list: readonly Item[]) => list[Math.floor(Math.random() * list.length)]

/**
 * `place` counts from 0. Each character has 328 / 4 = 82 pixels of width, so the first is centred
 * around x 41, give or take 5.
 */
function drawCharacter(character: string, place: number): Line[] {
  const turn = between(-0.28, 0.28)
  const size = between(4, 4.6)
  const centre: Point = [(WIDTH / LENGTH) * (place + 0.5) + between(-5, 5), HEIGHT / 2 + between(-7, 7)]
  const colour = pick(inks)
  const put = (point: string): Point => {
    const [x, y] = point.split(',').map(Number)
    // Moves the middle of the 10 by 14 field to zero, so that the character turns around its own
    // centre.
    const [right, down] = [(x - 5) * size, (y - 7) * size]
    return [
      centre[0] + right * Math.cos(turn) - down * Math.sin(turn),
      centre[1] + right * Math.sin(turn) + down * Math.cos(turn),
    ]
  }
  return glyphs[character].split('|').flatMap(stroke => {
    const points = stroke.split(' ').map(put)
    // A stroke of n points gives n - 1 lines. After `slice(1)`, `index` points at the start of the
    // line that ends in `to`.
    return points.slice(1).map((to, index) => ({ from: points[index], to, width: STROKE, colour }))
  })
}

const drawScratch = (): Line => ({
  from: [between(-10, 60), between(0, HEIGHT)],
  to: [between(WIDTH - 60, WIDTH + 10), between(0, HEIGHT)],
  width: 1.1,
  colour: pick(inks),
})

function distance([x, y]: Point, { from, to }: Line) {
  const [width, height] = [to[0] - from[0], to[1] - from[1]]
  const along = ((x - from[0]) * width + (y - from[1]) * height) / (width * width + height * height)
  // Keeps the nearest point on the line between its ends, which also makes the ends round.
  const share = Math.min(1, Math.max(0, along))
  return Math.hypot(x - from[0] - share * width, y - from[1] - share * height)
}

function paint(lines: Line[]) {
  const pixels = new Uint8Array(WIDTH * HEIGHT * 3)
  for (let y = 0; y < HEIGHT; y++)
    for (let x = 0; x < WIDTH; x++) {
      let shade: Colour = [242, 245, 248]
      for (const line of lines) {
        // `width` is measured from the middle of the line. With 4.6 a pixel is fully covered up to
        // 4.1 away, half at 4.6 and not at all from 5.1, which smooths the edges.
        const cover = Math.min(1, Math.max(0, line.width + 0.5 - distance([x, y], line)))
        if (cover) shade = shade.map((value, index) => value + (line.colour[index] - value) * cover) as Colour
      }
      pixels.set(shade, (y * WIDTH + x) * 3)
    }
  return pixels
}

export function drawCaptcha() {
  const text = Array.from({ length: LENGTH }, () => pick(Object.keys(glyphs))).join('')
  const lines = [...[...text].flatMap(drawCharacter), ...Array.from({ length: 4 }, drawScratch)]
  return { text, picture: encodePng(WIDTH, HEIGHT, paint(lines)).toString('base64') }
}
