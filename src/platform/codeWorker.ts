import decodeQR from 'qr/decode.js'

function read(picture: ImageData) {
  try {
    return decodeQR(picture)
  } catch {
    // most pictures show no code
    return undefined
  }
}

self.onmessage = ({ data }: MessageEvent<ImageData>) => self.postMessage(read(data))
