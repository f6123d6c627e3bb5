import type { Desk } from '../desk/desk'

type Run = (seconds: number) => void

/** Time passes in steps of at most one second, so that things happen in their right order at any speed. */
function createTimeline() {
  const runs = new Set<Run>()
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

/** The desk changes how quickly machines work, but not the time of drivers and payments. */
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
          speed = Math.min(Math.max(Number(wanted) || 1, 0.1), 1000)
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
    washing,
    waiting,
    real: (seconds: number) => seconds / speed,
    /** Called when the desk has changed the speed or skipped some time. */
    onJump: (listener: () => void) => void listeners.push(listener),
    stop: () => clearInterval(timer),
  }
}

export type Clock = ReturnType<typeof createClock>
