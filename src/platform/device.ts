export const device = {
  platform: /iPhone|iPad|iPod/.test(navigator.userAgent) ? 'ios' : 'android',
  brand: /iPhone|iPad|iPod/.test(navigator.userAgent) ? 'Apple' : '',
  model: navigator.userAgent.match(/Android [^;]+; ([^;)]+?)(?: Build|[;)])/)?.[1] ?? '',
  /** On Android the API level. */
  version: '',
}

export function startDevice() {
  document.body.dataset.platform = device.platform
}

declare const __APP_VERSION__: string

/** A shell tells its own version, which is the one that an update replaces. */
export const appVersion = navigator.userAgent.match(/VdlWashClient\/([\d.]+)/)?.[1] ?? __APP_VERSION__

/** The app is drawn in a column that is as wide as a phone, also on a desktop. */
const columnWidth = () => document.body.clientWidth || innerWidth

export const pxTransform = (units: number) => (Math.trunc(units) * columnWidth()) / 375

/** Like `pxTransform`, but for styles: the length follows when the phone is turned or unfolded. */
export const drawnLength = (units: number) => `${(units / 375) * 100}cqw`
