import { BarcodeDetector as OwnDetector } from 'qr/decode.js'

type Detector = Pick<OwnDetector, 'detect'>

const formats = ['qr_code' as const]

/** The phone's own reader copes with worse pictures, but not every phone has one. */
async function createDetector(): Promise<Detector> {
  const { BarcodeDetector: Native } = globalThis as { BarcodeDetector?: typeof OwnDetector }
  const known = (await Native?.getSupportedFormats().catch(() => undefined)) ?? []
  return Native && known.includes('qr_code') ? new Native({ formats }) : new OwnDetector({ formats })
}

let detector: Promise<Detector> | undefined

/** The text of a QR code in the picture; nothing without one, or before the camera gives a picture. */
export async function readCode(picture: HTMLVideoElement) {
  detector ??= createDetector()
  const [code] = await (await detector).detect(picture).catch(() => [])
  return code?.rawValue
}
