import type { Desk } from '../desk/desk'

type Run = (seconds: number) => void

/** Seconds that pass in steps of at most one, so that whatever moves does so in order. */
function createTimeline() {
  const runs = new Set<Run>()
  /** Runs at each step, with its length, until the result is called. */
  const each = (run: Run) => {
    runs.add(run)
    return () => void runs.delete(run)
  }
  return {
    each,
    after(seconds: number, run: () => void) {
      let left = seconds
      const stop = each(passed => {
        left -= passed
        if (left > 0) return
        stop()
        run()
      })
      return stop
    },
    step(seconds: number) {
      for (const run of [...runs]) if (runs.has(run)) run(seconds)
    },
  }
}

const BEAT = 200

/** The one clock of all machines. Washing time runs at the speed that the desk sets; people's time is real. */
export function createClock(desk: Desk) {
  const washing = createTimeline()
  const waiting = createTimeline()
  const listeners: (() => void)[] = []
  const tellJump = () => {
    for (const listener of listeners) listener()
  }
  let speed = 1

  const pass = (seconds: number, pace: number) => {
    for (let left = seconds * pace; left > 0; left--) {
      const step = Math.min(1, left)
      waiting.step(step / pace)
      washing.step(step)
    }
  }
  let last = performance.now()
  const timer = setInterval(() => {
    const now = performance.now()
    pass((now - last) / 1000, speed)
    last = now
  }, BEAT)
  timer.unref()

  desk.addPanel('clock', {
    title: '时钟',
    state: () => ({ speed }),
    switches: {
      speed: {
        label: '设置洗车速度',
        fields: { speed: 60 },
        run({ speed: wanted }) {
          speed = Math.min(Math.max(Number(wanted) || 1, 1), 1000)
          tellJump()
        },
      },
      forward: {
        label: '快进',
        fields: { seconds: 60 },
        run({ seconds }) {
          pass(Number(seconds), 1)
          tellJump()
        },
      },
    },
  })

  return {
    /** What machines do. */
    washing,
    /** What doesn't get quicker with the speed: how long people and payments are waited for. */
    waiting,
    /** How long some washing time takes, as the phone counts it. */
    real: (seconds: number) => seconds / speed,
    /** Hears when the time that phones count on has jumped. */
    onJump: (listener: () => void) => void listeners.push(listener),
    stop: () => clearInterval(timer),
  }
}

export type Clock = ReturnType<typeof createClock>
