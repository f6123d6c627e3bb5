import { asset } from '@/constants/files'
import { chinaTime, simpleTimeToTime } from '@/utils/dates'
import { type Answer, succeeded } from './answer'

/**
 * Readers turn what the service sends into what the app works with, and forgive what it may send: numbers as text,
 * flags as 1 or "true", nothing for a field or a list, fields that nobody knows. What is missing is undefined, so that
 * nobody reckons with it as 0.
 */
type Missing = null | undefined
type SentNumber = number | string | Missing

/** Stays as it came; ids are compared by `sameId`. */
export const asSent = <Value>(sent: Value) => sent

export function number(sent: SentNumber) {
  const value = sent == null || sent === '' ? Number.NaN : Number(sent)
  return Number.isNaN(value) ? undefined : value
}

/** A driver's id is a number; one that a double can't hold stays text. */
export const driverId = <Sent extends SentNumber>(sent: Sent) => {
  const value = number(sent)
  return value !== undefined && Number.isSafeInteger(value) ? value : sent
}

/** Yuan of an amount in fen. */
export function fen(sent: SentNumber) {
  const value = number(sent)
  return value === undefined ? undefined : value / 100
}

/** Milliseconds; dates without a zone are read as the service means them. */
export const moment = (sent: SentNumber) => chinaTime(sent) || undefined

/** An hour of the day that comes as 930 or "1800", as 09:30. */
export const dayTime = (sent: SentNumber) => (sent == null || sent === '' ? undefined : simpleTimeToTime(sent))

const flags: Record<string, boolean | undefined> = { true: true, 1: true, false: false, 0: false }

export const flag = (sent: boolean | SentNumber) => flags[String(sent)]

/** Missing text is empty. */
export const text = (sent: SentNumber) => (sent == null ? '' : String(sent))

/** Several in one text, parted by a sign. */
export const parted = (sign: string) => (sent: SentNumber) => text(sent).split(sign).filter(Boolean)

/** The address of a picture; a path stands on the host of the screens' pictures. */
export const picture = (sent: string | Missing) => (sent ? asset(sent) : '')

/** A value of a table of numbers. One that the table doesn't know stays what it is. */
export const code =
  <Code extends number>() =>
  (sent: SentNumber) =>
    number(sent) as Code | undefined

/** The same for a table of texts. */
export const textCode =
  <Code extends string>() =>
  (sent: SentNumber) =>
    (sent == null ? undefined : String(sent)) as Code | undefined

// biome-ignore lint/suspicious/noExplicitAny: each field names what it takes
type Fields = Record<string, (sent: any) => unknown>
type Taken<Field extends Fields[string]> = Parameters<Field>[0]
type Flat<Type> = { [Name in keyof Type]: Type[Name] }
type MayMiss<Type> = { [Name in keyof Type]: undefined extends Type[Name] ? Name : never }[keyof Type]
/** Fields that may be undefined may be left out. */
type Loose<Type> = Flat<
  { [Name in Exclude<keyof Type, MayMiss<Type>>]: Type[Name] } & { [Name in MayMiss<Type>]?: Type[Name] }
>
type SentRecord<Shape extends Fields> = Loose<{ [Name in keyof Shape]: Taken<Shape[Name]> }>
type ReadRecord<Shape extends Fields> = Loose<{ [Name in keyof Shape]: ReturnType<Shape[Name]> }>

/** A record of which the app works with the named fields. */
export const record =
  <Shape extends Fields>(shape: Shape) =>
  (sent: SentRecord<Shape>) =>
    Object.fromEntries(
      Object.entries(shape).map(([name, read]) => [name, read((sent as Record<string, unknown>)[name])]),
    ) as ReadRecord<Shape>

/** Reads what may be missing as a whole. */
export const maybe =
  <Sent, Value>(read: (sent: Sent) => Value) =>
  (sent: Sent | Missing) =>
    sent == null ? undefined : read(sent)

/** Reads a record that comes as JSON text, or as such; one that can't be read says nothing. */
export const json =
  <Sent, Value>(read: (sent: Sent) => Value) =>
  (sent: Sent | string | Missing) => {
    try {
      return read((typeof sent === 'string' ? JSON.parse(sent || '{}') : sent) ?? {})
    } catch {
      return read({} as Sent)
    }
  }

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
