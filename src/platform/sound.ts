/** A player of one sound at a time. */
export interface InnerAudioContext {
  src: string
  loop: boolean
  readonly paused: boolean
  play: () => void
  pause: () => void
  stop: () => void
  destroy: () => void
  /** Adds what is called each time the sound is really heard: a browser may refuse it. */
  onPlay: (handler: () => void) => void
  /** Adds what is called each time the sound has reached its end. */
  onEnded: (handler: () => void) => void
}

/** A phone lets a page make sound only with a player that a touch has started, so all sounds share this one. */
let player: HTMLAudioElement | undefined
let owner: InnerAudioContext | undefined
/** Tells the owner that it is heard. */
let heard = () => {}
/** The touch that opened a page may come before this module. */
let touched = !!globalThis.navigator?.userActivation?.hasBeenActive

const sharedPlayer = () => {
  player ??= new Audio()
  return player
}

const startPlayer = () =>
  sharedPlayer()
    .play()
    .then(heard, () => undefined)

/** Starts what was asked for before the first touch, or what the phone has held back until it. */
function onFirstTouch() {
  touched = true
  // an iPhone then lets it play later sounds, too
  if (!owner) sharedPlayer().load()
  else if (sharedPlayer().paused) startPlayer()
}
if (globalThis.document) document.addEventListener('pointerup', onFirstTouch, { once: true, capture: true })

/** A sound begins at the first touch of the screen at the earliest, and ends the one before it. */
export function createInnerAudioContext(): InnerAudioContext {
  const handlers: (() => void)[] = []
  const starts: (() => void)[] = []
  const owns = () => owner === context
  const release = () => {
    if (!owns()) return
    sharedPlayer().pause()
    owner = undefined
  }
  let position = 0
  const context: InnerAudioContext = {
    src: '',
    loop: false,
    get paused() {
      return !owns() || sharedPlayer().paused
    },
    play() {
      const audio = sharedPlayer()
      if (!owns()) {
        audio.pause()
        owner = context
      }
      if (audio.src !== new URL(context.src, location.href).href) audio.src = context.src
      audio.currentTime = position
      audio.loop = context.loop
      audio.onended = () => {
        position = 0
        for (const handler of [...handlers]) handler()
      }
      heard = () => {
        for (const handler of [...starts]) handler()
      }
      // before it, the browser would refuse and the sound be lost
      if (touched) startPlayer()
    },
    pause() {
      if (owns()) position = sharedPlayer().currentTime
      release()
    },
    stop() {
      position = 0
      release()
    },
    destroy() {
      handlers.length = 0
      starts.length = 0
      context.stop()
    },
    onPlay: handler => void starts.push(handler),
    onEnded: handler => void handlers.push(handler),
  }
  return context
}
