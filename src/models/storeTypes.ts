/*
 * Derives the types of the state and of dispatch from the list of models, so a model added to that
 * list needs no change here. Each model gives its state under its namespace, and its reducers and
 * effects under names such as "userModel/getUserInfo". Dispatch looks up in that table which
 * action a name needs and what comes back.
 */
import type { modelRegistry } from './modelRegistry'

export interface LoadingState {
  global: boolean
  models: Record<string, boolean>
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

// the action that a reducer or an effect expects; `unknown` if it doesn't use its action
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

/**
 * Turns a union into an intersection by inferring one parameter type that suits a function for
 * each member. Without it, keyof would give only the keys that all models share.
 */
type Merged<Union> = (Union extends unknown ? (one: Union) => void : never) extends (all: infer All) => void
  ? All
  : never

type Actions = Merged<Table>

export type StoreDispatch = <Type extends keyof Actions & string>(
  action: { type: Type } & (Actions[Type] extends { action: infer Action } ? Action : never),
) => Actions[Type] extends { result: infer Result } ? Result : never

/**
 * For { a: number; b: string } this is { key: 'a'; value: number } | { key: 'b'; value: string },
 * so a key can't come with the value of another field.
 */
export type FieldChange<State> = { [Key in keyof State]-?: { key: Key; value: State[Key] } }[keyof State]
