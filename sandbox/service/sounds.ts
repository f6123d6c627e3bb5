/*
 * Makes the app's warning sounds in code instead of storing recordings. A tune is a list of notes
 * with their starting times; play() turns it into samples, puts a WAV header in front, and the
 * routes send the result.
 */
import type { Hono } from 'hono'

const RATE = 8000
const LENGTH = 0.9

/** In hertz and seconds. */
const tunes: Record<string, [hertz: number, from: number][]> = {
  'warn-voice': [
    [660, 0],
    [880, 0.3],
    [660, 0.6],
  ],
  abnormal: [
    [440, 0],
    [330, 0.22],
    [440, 0.45],
    [330, 0.67],
  ],
}

/** The file is a WAV, although its name ends in .mp3; browsers play it anyway. */
function play(tune: [number, number][]) {
  // One byte for each sample: 8000 * 0.9 = 7200.
  const samples = Buffer.alloc(RATE * LENGTH)
  for (let index = 0; index < samples.length; index++) {
    const now = index / RATE
    // Takes the last note that has begun, so notes must be listed by time. At 0.5 seconds
    // 'warn-voice' is at [880, 0.3].
    const [hertz, from] = tune.findLast(([, start]) => now >= start) ?? tune[0]
    // Samples of 8 bits are unsigned with silence at 128, so the values stay between 58 and 198.
    // Each note fades from its own start.
    samples[index] = 128 + 70 * Math.exp((from - now) * 5) * Math.sin(2 * Math.PI * hertz * now)
  }
  const head = Buffer.alloc(44)
  head.write('RIFF')
  // The size of all that follows this field: 36 + 7200 = 7236.
  head.writeUInt32LE(36 + samples.length, 4)
  head.write('WAVEfmt ', 8)
  head.writeUInt32LE(16, 16)
  head.writeUInt16LE(1, 20)
  head.writeUInt16LE(1, 22)
  head.writeUInt32LE(RATE, 24)
  // Bytes per second, equal to the rate because there is one channel with one byte per sample.
  head.writeUInt32LE(RATE, 28)
  head.writeUInt16LE(1, 32)
  head.writeUInt16LE(8, 34)
  head.write('data', 36)
  head.writeUInt32LE(samples.length, 40)
  return Buffer.concat([head, samples])
}

export function addSounds(app: Hono) {
  app.get('/carwash/halvo/hvGuide/video_shut_down.mp3', context =>
    context.body(play(tunes['warn-voice']), 200, { 'content-type': 'audio/wav' }),
  )
  app.get('/static-web-new/wechat/audio/:name{.+\\.mp3}', context => {
    const name = context.req.param('name').slice(0, -4)
    // A name without a tune of its own gets 'warn-voice', not a 404.
    return context.body(play(tunes[name] ?? tunes['warn-voice']), 200, { 'content-type': 'audio/wav' })
  })
}
