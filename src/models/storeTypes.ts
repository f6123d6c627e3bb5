import type { modelRegistry } from './modelRegistry'

export interface LoadingState {
  /** Some effect runs. */
  global: boolean
  /** By namespace. */
  models: Record<string, boolean>
  /** By action type. */
  effects: Record<string, boolean>
}

export interface StoreAction {
  type: string
  payload?: unknown
  [field: string]: unknown
}

type Models = (typeof modelRegistry)[number]
type ModelOf<Namespace> = Extract<Models, { namespace: Namespace }>

export type RootState = { [Namespace in Models['namespace']]: ModelOf<Namespace>['state'] } & { loading: LoadingState }

// What a reducer or an effect asks of its action; nothing when it doesn't look at it.
type Asked<Action> = 0 extends 1 & Action ? unknown : Action
type AskedByReducer<Run> = Run extends (state: never, action: infer Action) => unknown ? Asked<Action> : never
type AskedByEffect<Run> = Run extends (action: infer Action, context: never) => unknown ? Asked<Action> : never

type ReducersOf<Namespace> = NonNullable<ModelOf<Namespace>['reducers']>
type EffectsOf<Namespace> = NonNullable<ModelOf<Namespace>['effects']>

type Table = {
  [Namespace in Models['namespace']]: {
    [Name in keyof ReducersOf<Namespace> & string as `${Namespace}/${Name}`]: {
      action: AskedByReducer<ReducersOf<Namespace>[Name]>
      result: StoreAction
    }
  } & {
    [Name in keyof EffectsOf<Namespace> & string as `${Namespace}/${Name}`]: {
      action: AskedByEffect<EffectsOf<Namespace>[Name]>
      result: EffectsOf<Namespace>[Name] extends (...values: never[]) => infer Result ? Result : never
    }
  }
}[Models['namespace']]

type Merged<Union> = (Union extends unknown ? (one: Union) => void : never) extends (all: infer All) => void
  ? All
  : never

type Actions = Merged<Table>

/** Runs a reducer at once, or an effect whose outcome is the result. */
export type StoreDispatch = <Type extends keyof Actions & string>(
  action: { type: Type } & (Actions[Type] extends { action: infer Action } ? Action : never),
) => Actions[Type] extends { result: infer Result } ? Result : never

/** One field of a state with its new value. */
export type FieldChange<State> = { [Key in keyof State]-?: { key: Key; value: State[Key] } }[keyof State]
