/** What the app knows of the phone. A test may know better. */
export const device = {
  platform: /iPhone|iPad|iPod/.test(navigator.userAgent) ? 'ios' : 'android',
  brand: /iPhone|iPad|iPod/.test(navigator.userAgent) ? 'Apple' : '',
  model: navigator.userAgent.match(/Android [^;]+; ([^;)]+)/)?.[1] ?? '',
  /** The system's version; on Android its API level. */
  version: '',
}

/** Lets style sheets know the platform. */
export function startDevice() {
  document.body.dataset.platform = device.platform
}

declare const __APP_VERSION__: string

export const appVersion = __APP_VERSION__

/** The phone-wide column that the app is drawn in. */
const columnWidth = () => document.body.clientWidth || innerWidth

/** Units of the drawing, 375 wide, to the screen's. */
export const pxTransform = (units: number) => (Math.trunc(units) * columnWidth()) / 375

/** The same for styles: it follows a column that changes its width, as a phone is unfolded or turned. */
export const drawnLength = (units: number) => `${(units / 375) * 100}cqw`
