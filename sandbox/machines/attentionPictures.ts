/*
 * Draws eight small pictures of things to check on a car and serves each from its own route.
 * Helpers return stroked lines, arrows, a cross and a letter, which the drawings combine with
 * filled shapes. The position in the array decides the number in the picture's name, so the order
 * is part of what the app relies on.
 */
import type { Hono } from 'hono'

/**
 * Strokes only: without fill "none", SVG would fill open paths such as the arrows with black.
 */
const lines = (path: string, colour = '#3a4652', width = 3) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
/**
 * The point given is the arrow's tail. The shaft runs 13 units from there, and the head is drawn
 * back from the tip; up mirrors this.
 */
const down = (x: number, y: number) => lines(`M${x} ${y}v13m-5-5 5 5 5-5`, '#1c64c8')
const up = (x: number, y: number) => lines(`M${x} ${y}v-13m-5 5 5-5 5 5`, '#1c64c8')
/**
 * Has a fixed place at the upper right of the field, so a drawing that uses it must leave that
 * corner free.
 */
const cross =
  '<circle cx="60" cy="14" r="8" fill="#e5533d"/><path d="m57 11 6 6m0-6-6 6" stroke="#fff" stroke-width="2" stroke-linecap="round"/>'
/**
 * Starts at the top of the stem, which is 16 high. To centre it on a circle, pass a y that is 8
 * less than the circle's: 22 for the handbrake at 30, 10 for the gear lever at 18.
 */
const P = (x: number, y: number) => lines(`M${x} ${y + 16}V${y}h5a5 5 0 0 1 0 10h-5`, '#222', 3.5)

/** Each on a field of 80 by 60, in the order of the app's list. */
const drawings = [
  // handbrake
  `<circle cx="40" cy="30" r="15" fill="#fff" stroke="#d3261b" stroke-width="3.500"/>${P(37, 22)}${lines('M19 17a24 24 0 0 0 0 26M61 17a24 24 0 0 1 0 26', '#d3261b', 3.5)}`,
  // gear lever in P
  `<rect x="28" y="4" width="24" height="52" rx="8" fill="#e8edf1"/><circle cx="40" cy="18" r="12" fill="#fce032"/>${P(37, 10)}${lines('M40 34v16', '#8fa0ad', 5)}`,
  // wiper
  `<path d="M10 46 20 14q20-8 40 0l10 32q-30-10-60 0Z" fill="#d9edfa" stroke="#8fb3cb" stroke-width="2"/>${lines('M40 44 22 26m-4-3 9 9')}${cross}`,
  // aerial
  `<path d="M8 48q2-16 20-20h34q10 4 12 20Z" fill="#ffd000"/><path d="M16 46q2-10 14-13h12v13Zm30 0V33h14q6 4 8 13Z" fill="#f4fbff"/>${lines('M30 28 22 8')}${down(46, 8)}`,
  // mirror
  `<path d="M54 52V22l10-14h16v44Z" fill="#ffd000"/><path d="M60 26 68 14h12v12Z" fill="#f4fbff"/><rect x="26" y="22" width="24" height="18" rx="7" fill="#fff" stroke="#8fa0ad" stroke-width="2.500"/>${lines('M22 46q10 8 22 4m-5-6 6 6-6 5', '#1c64c8')}`,
  // window
  `<path d="M8 52V30L26 8h38q8 0 8 8v36Z" fill="#ffd000"/><path d="M16 32 30 14h34v18Z" fill="#d9edfa" stroke="#8fb3cb" stroke-width="2"/>${up(45, 30)}${lines('M54 40h10')}`,
  // fuel cap
  `<rect x="18" y="6" width="44" height="48" rx="10" fill="#ffd000"/><circle cx="40" cy="30" r="15" fill="#fff" stroke="#8fa0ad" stroke-width="2.500"/><path d="M34 38V25q0-3 3-3h4q3 0 3 3v13Zm10-9 4 3v5" fill="none" stroke="#3a4652" stroke-width="2.500" stroke-linejoin="round"/>`,
  // lock
  `<rect x="20" y="26" width="40" height="28" rx="7" fill="#fce032" stroke="#d9b100" stroke-width="1.500"/>${lines('M28 26v-8a12 12 0 0 1 24 0v8', '#3a4652', 4)}<circle cx="40" cy="38" r="4" fill="#3a4652"/>${lines('M40 40v6', '#3a4652', 3.5)}`,
]

export function addAttentionPictures(app: Hono) {
  drawings.forEach((drawing, index) => {
    // Names count from 1, so the handbrake at index 0 becomes attention_1. Inserting a drawing
    // anywhere but at the end renames those after it.
    const name = `attention_${index + 1}_20210615.png`
    // Assembled once when the routes are added, so requests only send finished text.
    const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 60" width="80" height="60">${drawing}</svg>`
    // The path ends in .png but the body is SVG, so the content type has to say so for the picture
    // to be shown. Clients may keep it for 86400 seconds, one day.
    app.get(`/static-web-new/wechat/images/autowash/${name}`, context =>
      context.body(picture, 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' }),
    )
  })
}
