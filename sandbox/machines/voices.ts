import type { Hono } from 'hono'
import { sellsModes } from '../orders/washModes'
import { answer } from '../service/envelope'
import type { Machines } from './machines'

const RATE = 16_000
const LOUDNESS = 9000

/** Hertz and seconds; a pitch of 0 is a pause. Prompts that are repeated end with one. */
type Note = [pitch: number, length: number]

const melodies: Record<string, Note[]> = {
  welcome: [523, 659, 784, 1047].map((pitch): Note => [pitch, 0.22]),
  parking: [
    [880, 0.12],
    [0, 0.1],
    [880, 0.12],
    [0, 1.6],
  ],
  ready: [
    [784, 0.18],
    [1047, 0.4],
    [0, 3],
  ],
  excLong: [
    [440, 0.3],
    [330, 0.5],
    [0, 1.2],
  ],
  excHeight: [
    [392, 0.3],
    [392, 0.3],
    [294, 0.5],
    [0, 1.2],
  ],
}

function playNote([pitch, length]: Note) {
  const samples = Math.round(length * RATE)
  return Array.from({ length: samples }, (_, index) => {
    const time = index / RATE
    const wave = (times: number) => Math.sin(2 * Math.PI * pitch * times * time)
    const fade = Math.min(1, index / 80, (samples - index) / 400)
    return pitch === 0 ? 0 : LOUDNESS * fade * (wave(1) + 0.4 * wave(2) * Math.exp(-6 * time)) * Math.exp(-1.5 * time)
  })
}

function wavOf(notes: Note[]) {
  const samples = notes.flatMap(playNote)
  const file = Buffer.alloc(44 + samples.length * 2)
  file.write('RIFF', 0)
  file.writeUInt32LE(file.length - 8, 4)
  file.write('WAVEfmt ', 8)
  file.writeUInt32LE(16, 16)
  file.writeUInt16LE(1, 20)
  file.writeUInt16LE(1, 22)
  file.writeUInt32LE(RATE, 24)
  file.writeUInt32LE(RATE * 2, 28)
  file.writeUInt16LE(2, 32)
  file.writeUInt16LE(16, 34)
  file.write('data', 36)
  file.writeUInt32LE(samples.length * 2, 40)
  for (const [index, sample] of samples.entries()) file.writeInt16LE(Math.round(sample), 44 + index * 2)
  return file
}

export function addVoices(app: Hono, { find }: Machines) {
  app.get('/factory/factoryDeviceVoiceConfig/findAllDeviceVoiceConfigByDeviceNo', context => {
    const machine = find(context.req.query('deviceNo'))
    if (!machine || !sellsModes(machine)) return answer(context)
    return answer(
      context,
      Object.keys(melodies).map(code => ({ code, voicePath: `/wash/voices/${code}.wav` })),
    )
  })
  app.get('/wash/voices/:name', context => {
    const melody = melodies[context.req.param('name').replace('.wav', '')]
    if (!melody) return context.notFound()
    return context.body(new Uint8Array(wavOf(melody)), 200, { 'content-type': 'audio/wav' })
  })
}
