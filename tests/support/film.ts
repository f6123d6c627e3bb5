/*
 * Writes a tiny Y4M video for Chromium to play as its camera, showing either plain grey or a
 * centred QR code. `prepareCamera` picks one temporary file, names it in the launch arguments, and
 * each call of `film` overwrites that same file with two equal frames.
 */
import { randomUUID } from 'node:crypto'
import { rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { encodeQR } from 'qr'
import { afterAll } from 'vitest'

const WIDTH = 640
const HEIGHT = 480
const BRIGHT = 225
const DARK = 30

function draw(text?: string) {
  const picture = Buffer.alloc(WIDTH * HEIGHT, 150)
  const code = text === undefined ? [] : encodeQR(text, 'raw', { border: 4 })
  // Whole pixels per cell keep the squares even: 33 cells give floor(384 / 33) = 11, so 363 pixels
  // with 138 free at the left and 58 above. Without a text the length is 0, the loops' bound
  // becomes NaN, and the picture stays grey.
  const scale = Math.floor((HEIGHT * 0.8) / code.length)
  const [left, top] = [WIDTH, HEIGHT].map(side => Math.floor((side - code.length * scale) / 2))
  for (let y = 0; y < code.length * scale; y++)
    for (let x = 0; x < code.length * scale; x++)
      picture[(top + y) * WIDTH + left + x] = code[Math.floor(y / scale)][Math.floor(x / scale)] ? DARK : BRIGHT
  const noColour = Buffer.alloc((WIDTH * HEIGHT) / 2, 128)
  return Buffer.concat([Buffer.from('FRAME\n'), picture, noColour])
}

/** Chromium reads the film when the app opens the camera, so `film` has to be called before. */
export function prepareCamera() {
  const file = join(tmpdir(), `film-${randomUUID()}.y4m`)
  const film = (text?: string) => {
    const frame = draw(text)
    writeFileSync(
      file,
      Buffer.concat([Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\n`), frame, frame]),
    )
  }
  film()
  afterAll(() => rmSync(file, { force: true }))
  return {
    launchArguments: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      `--use-file-for-fake-video-capture=${file}`,
    ],
    film,
  }
}
