import { asset } from '@/constants/files'
import { chinaTime, simpleTimeToTime } from '@/utils/dates'
import { type Answer, succeeded } from './answer'

/**
 * Readers convert what the service sends. They accept numbers as text, flags as 1 or "true", null for a field or a
 * list, and unknown fields. A missing number becomes undefined, so that nobody calculates with 0. If a field doesn't
 * say anything else, money is in yuan, the length of a wash in minutes and a distance in metres.
 */
type Missing = null | undefined
type SentNumber = number | string | Missing

export const asSent = <Value>(sent: Value) => sent

export function number(sent: SentNumber) {
  const value = sent == null || sent === '' ? Number.NaN : Number(sent)
  return Number.isNaN(value) ? undefined : value
}

/** A driver's id is a number, but an id that is too long for a JavaScript number stays text. */
export const driverId = <Sent extends SentNumber>(sent: Sent) => {
  const value = number(sent)
  return value !== undefined && Number.isSafeInteger(value) ? value : sent
}

export function fen(sent: SentNumber) {
  const value = number(sent)
  return value === undefined ? undefined : value / 100
}

/** In milliseconds. */
export const moment = (sent: SentNumber) => chinaTime(sent) || undefined

/** Converts 930 or "1800" to 09:30 or 18:00. */
export const dayTime = (sent: SentNumber) => (sent == null || sent === '' ? undefined : simpleTimeToTime(sent))

const flags: Record<string, boolean | undefined> = { true: true, 1: true, false: false, 0: false }

export const flag = (sent: boolean | SentNumber) => flags[String(sent)]

export const text = (sent: SentNumber) => (sent == null ? '' : String(sent))

export const parted = (sign: string) => (sent: SentNumber) => text(sent).split(sign).filter(Boolean)

/** A path without a host belongs to the host of the app's own pictures. */
export const picture = (sent: string | Missing) => (sent ? asset(sent) : '')

/** Codes that the app doesn't know are kept. */
export const code =
  <Code extends number>() =>
  (sent: SentNumber) =>
    number(sent) as Code | undefined

export const textCode =
  <Code extends string>() =>
  (sent: SentNumber) =>
    (sent == null ? undefined : String(sent)) as Code | undefined

// biome-ignore lint/suspicious/noExplicitAny: each field names what it takes
type Fields = Record<string, (sent: any) => unknown>
type Taken<Field extends Fields[string]> = Parameters<Field>[0]
type Flat<Type> = { [Name in keyof Type]: Type[Name] }
type MayMiss<Type> = { [Name in keyof Type]: undefined extends Type[Name] ? Name : never }[keyof Type]
/** Fields that can be undefined become optional. */
type Loose<Type> = Flat<
  { [Name in Exclude<keyof Type, MayMiss<Type>>]: Type[Name] } & { [Name in MayMiss<Type>]?: Type[Name] }
>
type SentRecord<Shape extends Fields> = Loose<{ [Name in keyof Shape]: Taken<Shape[Name]> }>
type ReadRecord<Shape extends Fields> = Loose<{ [Name in keyof Shape]: ReturnType<Shape[Name]> }>

export const record =
  <Shape extends Fields>(shape: Shape) =>
  (sent: SentRecord<Shape>) =>
    Object.fromEntries(
      Object.entries(shape).map(([name, read]) => [name, read((sent as Record<string, unknown>)[name])]),
    ) as ReadRecord<Shape>

export const maybe =
  <Sent, Value>(read: (sent: Sent) => Value) =>
  (sent: Sent | Missing) =>
    sent == null ? undefined : read(sent)

/** The record may come as JSON text. If that is broken, all fields are missing. */
export const json =
  <Sent, Value>(read: (sent: Sent) => Value) =>
  (sent: Sent | string | Missing) => {
    try {
      return read((typeof sent === 'string' ? JSON.parse(sent || '{}') : sent) ?? {})
    } catch {
      return read({} as Sent)
    }
  }

/** Null counts as an empty list, and null entries are left out. */
export const list =
  <Sent, Value>(read: (sent: Sent) => Value) =>
  (sent: (Sent | null)[] | Missing): Value[] => {
    if (sent != null && !Array.isArray(sent)) throw new Error('no list')
    return (sent ?? []).flatMap(one => (one == null ? [] : [read(one)]))
  }

/** The type of what the service may send; the sandbox's answers have to match it. */
export type Sent<Read extends Fields[string]> = Taken<Read>

export const reading =
  <Query, Sent, Value>(ask: (query: Query) => Promise<Answer<Sent>>, read: (sent: NonNullable<Sent>) => Value) =>
  async (query: Query): Promise<Answer<Value | (null extends Sent ? null : never)>> => {
    const answer = await ask(query)
    const { data } = answer
    return { ...answer, data: (succeeded(answer) && data != null ? read(data) : null) as Value }
  }
