/*
 * Serves a drawing, held here as SVG text, in place of an image file. The route is registered once
 * while the app is put together, and each GET then answers with the same constant text. No state
 * is kept between requests.
 */
import type { Hono } from 'hono'

/** A car under the arch of a washing machine. */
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
 * The paths of the drawings are built on this folder, so it has to match the address that the page
 * asks for.
 */
const images = '/static-web-new/wechat/images'

export function addAccountPictures(app: Hono) {
  // The path may end in .png although the body is SVG. Browsers go by the content type here, and
  // without it they would not show the text as a picture. The cache time of 86400 seconds is one
  // day, so a changed drawing can stay hidden that long behind a cached one.
  const draw = (path: string, drawing: string) =>
    app.get(path, context =>
      context.body(drawing, 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' }),
    )
  draw(`${images}/login/login_bg.png`, loginBanner)
}
