export interface InnerAudioContext {
  src: string
  loop: boolean
  readonly paused: boolean
  play: () => void
  pause: () => void
  stop: () => void
  destroy: () => void
  /** Called only when the sound is really heard: a browser may refuse to play. */
  onPlay: (handler: () => void) => void
  onEnded: (handler: () => void) => void
}

/** A phone plays sound only with a player that was started by a touch, so all sounds share this one. */
let player: HTMLAudioElement | undefined
let owner: InnerAudioContext | undefined
let heard = () => {}
/** The driver may have touched the screen before this module was loaded. */
let touched = !!globalThis.navigator?.userActivation?.hasBeenActive

const sharedPlayer = () => {
  player ??= new Audio()
  return player
}

const startPlayer = () =>
  sharedPlayer()
    .play()
    .then(heard, () => undefined)

function onFirstTouch() {
  touched = true
  // once an iPhone has loaded the player at a touch, it may play later sounds
  if (!owner) sharedPlayer().load()
  else if (sharedPlayer().paused) startPlayer()
}
if (globalThis.document) document.addEventListener('pointerup', onFirstTouch, { once: true, capture: true })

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
      // before the first touch the browser would refuse, and the sound would be lost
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
