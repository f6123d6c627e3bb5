/*
 * Serves the pictures of the login and account pages as SVG drawn in code, so no image files are
 * needed. The drawings are built once when the module loads, and `addAccountPictures` registers a
 * route for each path that returns the finished text. Nothing is computed or looked up on a
 * request.
 */
import type { Hono } from 'hono'

/**
 * Later shapes cover earlier ones, so the car comes after the arch and the brushes, its wheels
 * after its body, and the foam last. The brushes are 20 wide and start at x 54 and 228, which
 * centres them on the legs of the arch at 64 and 238. Moving the arch means moving them too.
 */
const loginBanner = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 303 141">
  <rect x="20" y="18" width="263" height="106" rx="30" fill="#fff6cc"/>
  <ellipse cx="151" cy="126" rx="134" ry="6" fill="#e9ebee"/>
  <path d="M64 124V42a24 24 0 0 1 24-24h126a24 24 0 0 1 24 24v82" fill="none" stroke="#2b3440" stroke-width="10"/>
  <path d="M96 30v12M124 30v12M151 30v12M178 30v12M206 30v12" stroke="#6fb7e6" stroke-width="4" stroke-linecap="round" stroke-dasharray="2 8"/>
  <g stroke="#fff" stroke-width="3">
  <rect x="54" y="58" width="20" height="62" rx="10" fill="#6fb7e6"/><path d="M55 72l18 8M55 86l18 8M55 100l18 8"/>
  <rect x="228" y="58" width="20" height="62" rx="10" fill="#6fb7e6"/><path d="M229 72l18 8M229 86l18 8M229 100l18 8"/>
  </g>
  <path d="M88 112c-5 0-8-3-8-8V93c0-6 4-9 10-10l17-3 15-16c4-4 8-6 14-6h29c6 0 11 2 15 6l15 16 15 3c8 2 12 6 12 13v8c0 5-3 8-8 8Z" fill="#ffd500"/>
  <path d="M117 79l10-11c3-3 5-4 9-4h11v15ZM153 64h11c4 0 7 1 10 4l11 11h-32Z" fill="#2b3440"/>
  <path d="M80 95h13M222 95h-12" stroke="#fff" stroke-width="5" stroke-linecap="round"/>
  <path d="M145 88h9" stroke="#2b3440" stroke-width="3" stroke-linecap="round"/>
  <g fill="#2b3440"><circle cx="110" cy="112" r="14"/><circle cx="192" cy="112" r="14"/></g>
  <g fill="#fff"><circle cx="110" cy="112" r="6"/><circle cx="192" cy="112" r="6"/></g>
  <g fill="#fff" stroke="#cfe6f5" stroke-width="1.5">
  <circle cx="128" cy="57" r="8"/><circle cx="141" cy="52" r="10"/><circle cx="156" cy="53" r="9"/><circle cx="169" cy="58" r="7"/><circle cx="100" cy="76" r="6"/><circle cx="205" cy="78" r="6"/><circle cx="214" cy="73" r="4"/>
  <circle cx="36" cy="46" r="7"/><circle cx="270" cy="60" r="9"/><circle cx="262" cy="36" r="4"/><circle cx="42" cy="78" r="4"/></g>
</svg>`

/**
 * The lower edge of the icing is six waves that run from right to left. Their widths 15 + 14 + 15
 * + 14 + 14 + 15 make 87, which leads from x 111 back to 24, the left side of the cake. Widening
 * one wave means narrowing another.
 */
const birthdayCake = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 135 80">
  <ellipse cx="67" cy="74" rx="58" ry="4" fill="#e4e7ea"/>
  <path d="M24 74V52a8 8 0 0 1 8-8h71a8 8 0 0 1 8 8v22Z" fill="#ffd500"/>
  <path d="M24 58V52a8 8 0 0 1 8-8h71a8 8 0 0 1 8 8v6c-5 7-10 7-15 0-5 7-10 7-14 0-5 7-10 7-15 0-5 7-10 7-14 0-5 7-10 7-14 0-5 7-10 7-15 0Z" fill="#fff" stroke="#f0f2f4"/>
  <g stroke="#2b3440" stroke-width="4" stroke-linecap="round"><path d="M48 42V30M67 42V26M86 42V30"/></g>
  <g fill="#fc7e00"><path d="M48 12c4 6 5 8 5 10a5 5 0 0 1-10 0c0-2 1-4 5-10ZM67 8c4 6 5 8 5 10a5 5 0 0 1-10 0c0-2 1-4 5-10ZM86 12c4 6 5 8 5 10a5 5 0 0 1-10 0c0-2 1-4 5-10Z"/></g>
  <g fill="#6fb7e6"><circle cx="14" cy="30" r="4"/><circle cx="121" cy="24" r="5"/><circle cx="110" cy="10" r="3"/><circle cx="24" cy="12" r="3"/></g>
</svg>`

/**
 * The headlights have the colour of the ground, so they look like holes in the car. Change both
 * colours together.
 */
const logo = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64">
  <rect width="64" height="64" rx="14" fill="#ffd500"/>
  <path d="M14 38c0-2 1-4 3-4l4-9c1-2 2-3 4-3h14c2 0 3 1 4 3l4 9c2 0 3 2 3 4v9h-5v-4H19v4h-5Z" fill="#333"/>
  <circle cx="22" cy="38" r="2.6" fill="#ffd500"/><circle cx="42" cy="38" r="2.6" fill="#ffd500"/>
  <path d="M24 17v-5M32 17v-7M40 17v-5" stroke="#333" stroke-width="3" stroke-linecap="round"/>
</svg>`

/**
 * The shoulders run down to the lower edge at y 50, so the figure looks cut off by the frame and
 * leaves no gap below.
 */
const portrait = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 50 50">
  <rect width="50" height="50" fill="#fff0a8"/>
  <circle cx="25" cy="20" r="9" fill="#2b3440"/><path d="M6 50c1-13 9-18 19-18s18 5 19 18Z" fill="#2b3440"/>
</svg>`

/**
 * Pairs of label and text, one line each. They go into the SVG unescaped, so a `<` or `&` in them
 * would break the picture. The wide spaces stretch the short labels to the width of four
 * characters.
 */
const licenceLines = [
  ['统一社会信用代码', '91330100MA00000000'],
  ['名　　称', 'Vandrel智能洗车（示例）有限公司'],
  ['类　　型', '有限责任公司'],
  ['住　　所', '浙江省杭州市滨江区示例路1号'],
  ['经营范围', '汽车清洗服务；自助设备的运营'],
]

/**
 * The only drawing here with a size of its own, 1260 by 900, which is three times its viewBox.
 * Lines of text start at y 126 and are 23 apart, so the fifth is at 126 + 4 × 23 = 218. A sixth
 * would be at 241, level with the round stamp, and a long one would run into it.
 */
const licence = `<svg xmlns="http://www.w3.org/2000/svg" width="1260" height="900" viewBox="0 0 420 300" font-family="'Noto Serif CJK SC','Songti SC',serif" fill="#333">
  <rect width="420" height="300" fill="#fffdf5"/>
  <rect x="10" y="10" width="400" height="280" fill="none" stroke="#c9a24b" stroke-width="5"/>
  <rect x="18" y="18" width="384" height="264" fill="none" stroke="#c9a24b"/>
  <circle cx="210" cy="46" r="15" fill="#d23c2a"/><path d="m210 35 3 8h8l-6 5 2 8-7-5-7 5 2-8-6-5h8Z" fill="#ffd95e"/>
  <text x="210" y="94" font-size="28" font-weight="700" letter-spacing="8" text-anchor="middle">营业执照</text>
  ${licenceLines
    .map(
      ([name, text], line) =>
        `<text x="52" y="${126 + line * 23}" font-size="12">${name}</text><text x="162" y="${126 + line * 23}" font-size="13">${text}</text>`,
    )
    .join('')}
  <circle cx="350" cy="249" r="22" fill="none" stroke="#d23c2a" stroke-width="2.5" opacity=".8"/>
  <text x="350" y="253" font-size="11" fill="#d23c2a" text-anchor="middle">示例图</text>
</svg>`

const images = '/static-web-new/wechat/images'

export function addAccountPictures(app: Hono) {
  // The paths end in .png because the pages ask for them so, but the content type says SVG, and
  // browsers go by that. The cache time of 86400 seconds is one day, so a changed drawing can take
  // that long to show up in a browser that has the old one.
  const draw = (path: string, drawing: string) =>
    app.get(path, context =>
      context.body(drawing, 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' }),
    )
  draw(`${images}/login/login_bg.png`, loginBanner)
  draw(`${images}/mycenter/birthday_20210705.png`, birthdayCake)
  draw(`${images}/mycenter/license.png`, licence)
  draw(`${images}/common/head-image.png`, portrait)
  // The same portrait is served under two paths.
  draw('/carwash/v4/common/defaultAvatar.png', portrait)
  draw('/static-web-new/common/logo/vdl_logo.png', logo)
}
