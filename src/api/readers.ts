import { readMoment } from '@/utils/dates'
import { type Answer, succeeded } from './answer'

/**
 * Readers turn what the service sends into what the app works with, and forgive what it may send: numbers as text,
 * flags as 1 or "true", nothing for a field or a list, fields that nobody knows. What is missing stays missing.
 */
type Missing = null | undefined
type SentNumber = number | string | Missing

/** Stays as it came; ids are compared by `sameId`. */
export const asSent = <Value>(sent: Value) => sent

/** Nothing when it is missing or isn't a number: no price is 0 because it didn't come. */
export function number(sent: SentNumber) {
  const value = sent == null || sent === '' ? Number.NaN : Number(sent)
  return Number.isNaN(value) ? null : value
}

/** Yuan of an amount in fen. */
export function fen(sent: SentNumber) {
  const value = number(sent)
  return value === null ? null : value / 100
}

/** Milliseconds; dates without a zone are read as the service means them. */
export const moment = (sent: SentNumber) => readMoment(sent) || null

const flags: Record<string, boolean | undefined> = { true: true, 1: true, false: false, 0: false }

export const flag = (sent: boolean | SentNumber) => flags[String(sent)] ?? null

/** Missing text is empty. */
export const text = (sent: SentNumber) => (sent == null ? '' : String(sent))

/** A value of a table of numbers. One that the table doesn't know stays what it is. */
export const code =
  <Code extends number>() =>
  (sent: Code | `${Code}` | Missing) =>
    number(sent) as Code | null

/** The same for a table of texts. */
export const textCode =
  <Code extends string>() =>
  (sent: Code | number | Missing) =>
    (sent == null ? null : String(sent)) as Code | null

// biome-ignore lint/suspicious/noExplicitAny: each field names what it takes
type Fields = Record<string, (sent: any) => unknown>
type Taken<Field extends Fields[string]> = Parameters<Field>[0]
type Optional<Shape extends Fields> = {
  [Name in keyof Shape]: undefined extends Taken<Shape[Name]> ? Name : never
}[keyof Shape]
type Required<Shape extends Fields> = Exclude<keyof Shape, Optional<Shape>>
type Flat<Type> = { [Name in keyof Type]: Type[Name] }
type SentRecord<Shape extends Fields> = Flat<
  { [Name in Required<Shape>]: Taken<Shape[Name]> } & { [Name in Optional<Shape>]?: Taken<Shape[Name]> }
>

/** A record of which the app works with the named fields. */
export const record =
  <Shape extends Fields>(shape: Shape) =>
  (sent: SentRecord<Shape>) =>
    Object.fromEntries(
      Object.entries(shape).map(([name, read]) => [name, read((sent as Record<string, unknown>)[name])]),
    ) as { [Name in keyof Shape]: ReturnType<Shape[Name]> }

/** Reads what may be missing as a whole. */
export const maybe =
  <Sent, Value>(read: (sent: Sent) => Value) =>
  (sent: Sent | Missing) =>
    sent == null ? null : read(sent)

/** Nothing for a list is an empty one, and no odd record spoils the others. Anything else is no answer. */
export const list =
  <Sent, Value>(read: (sent: Sent) => Value) =>
  (sent: (Sent | null)[] | Missing): Value[] => {
    if (sent != null && !Array.isArray(sent)) throw new Error('no list')
    return (sent ?? []).flatMap(one => (one == null ? [] : [read(one)]))
  }

/** What the service may send for a reader: the sandbox answers with it. */
export type Sent<Read extends Fields[string]> = Taken<Read>

/** An endpoint whose data passes a reader. */
export const reading =
  <Query, Sent, Value>(ask: (query: Query) => Promise<Answer<Sent>>, read: (sent: NonNullable<Sent>) => Value) =>
  async (query: Query): Promise<Answer<Value | (null extends Sent ? null : never)>> => {
    const answer = await ask(query)
    const { data } = answer
    return { ...answer, data: (succeeded(answer) && data != null ? read(data) : null) as Value }
  }
