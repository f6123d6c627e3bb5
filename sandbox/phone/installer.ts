/*
 * Counts up a download and keeps its file name for the install sheet.
 */
import type { NativeParts } from '../../src/platform/native'

const STEP = 120

let packageName = ''

/** Only pretends: nothing is downloaded or installed. */
export const sandboxInstaller: NativeParts['packages'] = {
  async download(_url, fileName, _title, onProgress) {
    // Makes 26 steps of 120 ms, about three seconds.
    for (let percent = 0; percent <= 100; percent += 4) {
      onProgress(percent)
      await new Promise(resolve => setTimeout(resolve, STEP))
      if (!navigator.onLine) throw new Error('no network')
    }
    // Set only after the last step, so a failed download keeps the earlier name.
    packageName = fileName
  },
  install: async () => (await import('./InstallSheet')).showInstaller(packageName),
}
