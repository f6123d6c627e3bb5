/** What the app knows of the phone. A native shell or a test may know better. */
export const device = {
  platform: /iPhone|iPad|iPod/.test(navigator.userAgent) ? 'ios' : 'android',
  brand: /iPhone|iPad|iPod/.test(navigator.userAgent) ? 'Apple' : '',
  model: navigator.userAgent.match(/Android [^;]+; ([^;)]+)/)?.[1] ?? '',
  /** The system's version; on Android its API level. */
  version: '',
  /** A browser draws the status bar outside the page. */
  statusBarHeight: 0,
  bottomInset: 0,
}

/** How far the phone's own bars reach into the page. */
function measureInset(side: 'top' | 'bottom') {
  const probe = document.createElement('i')
  probe.style.cssText = `position: fixed; height: env(safe-area-inset-${side}, 0px)`
  document.body.append(probe)
  const { offsetHeight } = probe
  probe.remove()
  return offsetHeight
}

export function startDevice() {
  device.statusBarHeight = measureInset('top')
  device.bottomInset = measureInset('bottom')
  document.body.dataset.platform = device.platform
}

declare const __APP_VERSION__: string

export const appVersion = __APP_VERSION__

/** The phone-wide column that the app is drawn in. */
const columnWidth = () => document.body.clientWidth || innerWidth

export function getSystemInfoSync() {
  const { clientHeight: windowHeight } = document.body
  const windowWidth = columnWidth()
  const { statusBarHeight, bottomInset, platform, version, brand, model } = device
  const [width, height] = [Math.min(windowWidth, windowHeight), Math.max(windowWidth, windowHeight)]
  const bottom = height - bottomInset
  return {
    brand,
    model,
    pixelRatio: devicePixelRatio,
    safeArea: { left: 0, right: width, top: statusBarHeight, bottom, width, height: bottom - statusBarHeight },
    screenWidth: windowWidth,
    screenHeight: windowHeight,
    windowWidth,
    windowHeight,
    statusBarHeight,
    version: appVersion,
    system: `${platform} ${version}`.trim(),
    platform,
    deviceOrientation: windowHeight > windowWidth ? 'portrait' : 'landscape',
  }
}

/** Units of the drawing, 375 wide, to the screen's. */
export const pxTransform = (units: number) => (Math.trunc(units) * columnWidth()) / 375

/** The heights that pages with a header or a bottom bar of their own need. */
export function getHeaderInfo() {
  const { statusBarHeight, windowHeight, windowWidth, platform, safeArea } = getSystemInfoSync()
  if (platform !== 'ios')
    return {
      statusBarHeight,
      bottomBarHeight: 56,
      bottomPaddingHeight: 0,
      headerHeight: 50,
      contentHeight: windowHeight - 56 - statusBarHeight + 15,
      headerWidth: windowWidth,
      platform,
    }
  const inset = Math.min(24, Math.max(0, windowHeight - statusBarHeight - safeArea.height))
  return {
    statusBarHeight,
    bottomBarHeight: inset + 56 + 6,
    bottomPaddingHeight: inset,
    headerHeight: 44,
    contentHeight: windowHeight - (inset + 56 + 6),
    headerWidth: windowWidth,
    platform,
  }
}
