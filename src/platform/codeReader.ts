import type { BarcodeDetector as Detector } from 'qr/decode.js'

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

/** Reads in a worker: in the page's own thread, each reading would freeze the screen for a moment. */
function openWorker(): CodeReader {
  const canvas = document.createElement('canvas')
  const drawing = canvas.getContext('2d', { willReadFrequently: true })
  let answer = (_text?: string) => {}

  function start() {
    const started = new Worker(new URL('./codeWorker.ts', import.meta.url), { type: 'module' })
    started.onmessage = ({ data }) => answer(data)
    started.onerror = () => {
      // the worker's script failed to load: the next reading loads it again
      worker = undefined
      answer()
    }
    return started
  }
  let worker: Worker | undefined = start()

  function takeStill(video: HTMLVideoElement) {
    const { videoWidth: width, videoHeight: height } = video
    if (!drawing || !width) return undefined
    if (canvas.width !== width || canvas.height !== height) Object.assign(canvas, { width, height })
    drawing.drawImage(video, 0, 0)
    return drawing.getImageData(0, 0, width, height)
  }

  return {
    read: video =>
      new Promise(resolve => {
        const still = takeStill(video)
        if (!still) return resolve(undefined)
        answer = resolve
        worker ??= start()
        worker.postMessage(still, [still.data.buffer])
      }),
    close: () => worker?.terminate(),
  }
}

/** The phone's own reader copes with worse pictures, but not every phone has one. */
export const openCodeReader = async () => (await openOwnReader()) ?? openWorker()
