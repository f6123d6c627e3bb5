/*
 * Builds one store from a list of models and sends each action to the model that its type names. A
 * type such as 'station/load' picks the namespace and then a reducer, which changes the state at
 * once, or an effect, which runs asynchronously and may put further actions. Open effects are
 * counted, and the counts feed the `loading` state. `createApp` also sets the shared `current`,
 * which the getters at the end read, so it has to run before any of them.
 */
import { createStore, type StoreApi } from 'zustand/vanilla'
import type { LoadingState, RootState, StoreAction, StoreDispatch } from './storeTypes'

// biome-ignore lint/suspicious/noExplicitAny: each reducer and effect names the action that it takes
type AnyAction = any

interface EffectContext {
  /**
   * Passes the values on and returns the result as it is, so an effect has to await it.
   */
  call: <Values extends unknown[], Result>(run: (...values: Values) => Result, ...values: Values) => Result
  put: (action: StoreAction) => void
  select: <Result>(selector: (state: RootState) => Result) => Result
  all: typeof Promise.all
}

export interface Model<State = unknown> {
  namespace: string
  state: State
  reducers?: Record<string, (state: State, action: AnyAction) => State>
  effects?: Record<string, (action: AnyAction, context: EffectContext) => Promise<unknown>>
}

type Reducers<State> = Record<string, (state: State, action: AnyAction) => State>
type Effects = Record<string, (action: AnyAction, context: EffectContext) => Promise<unknown>>

/** Keeps the types of a model's actions, so that TypeScript can check each dispatch. */
export const defineModel = <
  const Namespace extends string,
  State,
  // biome-ignore lint/complexity/noBannedTypes: a model without reducers
  Own extends Reducers<State> = {},
  // biome-ignore lint/complexity/noBannedTypes: a model without effects
  OwnEffects extends Effects = {},
>(model: {
  namespace: Namespace
  state: State
  // `Reducers` gives the parameters their types, and `Own` keeps the names of the reducers
  reducers?: Own & Reducers<NoInfer<State>>
  effects?: OwnEffects & Effects
}): { namespace: Namespace; state: State; reducers?: Own; effects?: OwnEffects } => model

interface AppOptions {
  initialState?: Partial<RootState>
  // biome-ignore lint/suspicious/noExplicitAny: models of every state
  models: readonly Model<any>[]
  onError?: (error: unknown) => void
}

/**
 * The latest app: another `createApp` replaces it. The getters read it at each call, so they
 * follow the change.
 */
let current: { store: StoreApi<RootState>; dispatch: StoreDispatch }

const idle: LoadingState = { global: false, models: {}, effects: {} }

/**
 * Works out the flags after a count has changed; entries for other models and effects are carried
 * over.
 */
function markBusy(loading: LoadingState, type: string, running: Map<string, number>): LoadingState {
  const [namespace = ''] = type.split('/')
  // The prefix for a model ends in a slash, so that 'station/' doesn't match
  // 'stationVideoModel/getFactoryVideo'. The empty prefix matches every effect.
  const busy = (prefix: string) => [...running].some(([name, count]) => count > 0 && name.startsWith(prefix))
  return {
    global: busy(''),
    models: { ...loading.models, [namespace]: busy(`${namespace}/`) },
    effects: { ...loading.effects, [type]: (running.get(type) ?? 0) > 0 },
  }
}

export function createApp({ initialState, models, onError }: AppOptions) {
  const states = Object.fromEntries(models.map(({ namespace, state }) => [namespace, state]))
  // `initialState` comes last and replaces a model's state as a whole; the two aren't merged.
  const store = createStore<RootState>(() => ({ ...states, loading: idle, ...initialState }) as unknown as RootState)
  const byNamespace = new Map(models.map(model => [model.namespace, model]))
  const running = new Map<string, number>()

  // Counts rather than sets a flag, because the same effect may run twice at once: after 2 starts
  // and 1 end it is still busy.
  const count = (type: string, change: 1 | -1) => {
    running.set(type, (running.get(type) ?? 0) + change)
    store.setState(({ loading }) => ({ loading: markBusy(loading, type, running) }))
  }

  async function runEffect(model: Model, name: string, action: StoreAction) {
    const type = `${model.namespace}/${name}`
    count(type, 1)
    try {
      // The `await` matters: without it the count would drop as soon as the effect had started,
      // and its rejection would bypass the `catch`.
      return await model.effects?.[name]?.(action, {
        call: (run, ...values) => run(...values),
        // The result is dropped, so an effect can't wait for another one that it starts this way.
        // An action that nothing handles still throws into the effect.
        put: next => void dispatchIn(model.namespace, next),
        select: selector => selector(store.getState()),
        all: Promise.all.bind(Promise),
      })
    } catch (error) {
      onError?.(error)
      // Passed on, so that the caller who awaits the dispatch hears of the failure as well.
      throw error
    } finally {
      count(type, -1)
    }
  }

  function dispatchIn(home: string, action: StoreAction): unknown {
    // A type without a slash belongs to the model that puts it: 'updateFactoryVideoInfo' from
    // `stationVideoModel` stays in that model. Dispatches from outside have an empty home, so they
    // must name the namespace or they end in the error below.
    const [namespace = home, name = action.type] = action.type.includes('/') ? action.type.split('/') : []
    const model = byNamespace.get(namespace)
    const reducer = model?.reducers?.[name]
    // A reducer takes precedence over an effect of the same name.
    if (model && reducer) {
      // The store merges at the top level, so other models keep their state, but a reducer has to
      // return the whole state of its own.
      store.setState(state => ({ [namespace]: reducer(state[namespace as keyof RootState], action) }))
      return action
    }
    if (model?.effects?.[name]) {
      // The effect runs up to its first wait before this returns, so the loading flags are set
      // already.
      const run = runEffect(model, name, action)
      // `onError` has reported the failure already; without this line the browser would report it again as unhandled
      run.catch(() => undefined)
      return run
    }
    throw new Error(`Nothing handles the action ${namespace}/${name}`)
  }

  current = { store, dispatch: (action => dispatchIn('', action)) as StoreDispatch }
  return { getStore: () => store, dispatch: current.dispatch }
}

export const getDispatch = () => current.dispatch
export const getState = () => current.store.getState()
export const getStore = () => current.store
