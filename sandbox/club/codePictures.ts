/*
 * Turns a text into a QR code and serves it as a PNG, drawn anew for each request because the text
 * may depend on the origin that was called.
 */
import type { Hono } from 'hono'
import { encodeQR } from 'qr'
import { encodePng } from '../service/png'

const CELL = 10

function codePng(text: string) {
  // The grid includes the border, so 21 cells become 27 and the picture is 270 pixels wide.
  const cells = encodeQR(text, 'raw', { border: 3 })
  const side = cells.length * CELL
  // Three bytes a pixel, all white at first, so only the dark cells need painting.
  const pixels = new Uint8Array(side * side * 3).fill(255)
  for (let y = 0; y < side; y++)
    for (let x = 0; x < side; x++)
      if (cells[Math.floor(y / CELL)][Math.floor(x / CELL)]) pixels.fill(34, (y * side + x) * 3, (y * side + x) * 3 + 3)
  return encodePng(side, side, pixels)
}

export function addCodePictures(app: Hono) {
  const show = (path: string, textOf: (origin: string) => string) =>
    app.get(path, context =>
      context.body(codePng(textOf(new URL(context.req.url).origin)), 200, { 'content-type': 'image/png' }),
    )
  show('/carwash/v4/vip/addFriend.png', () => 'Vandrel福利官')
  show('/static-web-new/wechat/images/mycenter/app_download_qrcode.png', origin => `${origin}/`)
}
