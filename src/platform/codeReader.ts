import type { BarcodeDetector as Detector } from 'qr/decode.js'
import { fetchOnce, fetchPastCache } from './appFiles'
import workerFile from './codeWorker?worker&url'
import { tellIfGone } from './newVersion'

interface CodeReader {
  read: (video: HTMLVideoElement) => Promise<string | undefined>
  close: () => void
}

async function openOwnReader(): Promise<CodeReader | undefined> {
  const { BarcodeDetector: Own } = globalThis as { BarcodeDetector?: typeof Detector }
  const known = await Own?.getSupportedFormats().catch(() => undefined)
  if (!Own || !known?.includes('qr_code')) return undefined
  const detector = new Own({ formats: ['qr_code'] })
  return {
    // the reader refuses a camera that gives no picture yet
    read: video =>
      detector.detect(video).then(
        ([code]) => code?.rawValue,
        () => undefined,
      ),
    close() {},
  }
}

/** Milliseconds until the worker's script is fetched again. */
const AGAIN = 3000

/** Reads in a worker: in the page's own thread, each reading would freeze the screen for a moment. */
function openWorker(): CodeReader {
  const canvas = document.createElement('canvas')
  const drawing = canvas.getContext('2d', { willReadFrequently: true })
  let answer = (_text?: string) => {}
  let worker: Promise<Worker | undefined> | undefined
  let isBroken = false

  async function start() {
    // a worker doesn't report that its script hangs, or that the server no longer has it
    await (isBroken ? fetchPastCache : fetchOnce)(workerFile.slice(1)).catch(tellIfGone)
    const started = new Worker(workerFile, { type: 'module' })
    started.onmessage = ({ data }) => answer(data)
    started.onerror = () => {
      isBroken = true
      setTimeout(lose, AGAIN)
    }
    return started
  }
  /** The next reading loads the script again. */
  function lose(): undefined {
    worker = undefined
    answer()
  }

  function takeStill(video: HTMLVideoElement) {
    const { videoWidth: width, videoHeight: height } = video
    if (!drawing || !width) return undefined
    if (canvas.width !== width || canvas.height !== height) Object.assign(canvas, { width, height })
    drawing.drawImage(video, 0, 0)
    return drawing.getImageData(0, 0, width, height)
  }

  return {
    async read(video) {
      worker ??= start().catch(() => new Promise(resolve => setTimeout(() => resolve(lose()), AGAIN)))
      const reader = await worker
      const still = reader && takeStill(video)
      if (!still) return undefined
      return new Promise(resolve => {
        answer = resolve
        reader.postMessage(still, [still.data.buffer])
      })
    },
    close: () => worker?.then(reader => reader?.terminate()),
  }
}

/** The phone's own reader copes with worse pictures, but not every phone has one. */
export const openCodeReader = async () => (await openOwnReader()) ?? openWorker()
