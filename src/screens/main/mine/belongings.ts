import type { IEquityGroup, IUserEquity } from '@/api/rights'

const daysLeft = (right?: IUserEquity) => (right ? (right.remainDays ?? 0) : -1)

/** If several last equally long, the first one counts. */
const longest = (rights: IUserEquity[]) =>
  rights.reduce<IUserEquity | undefined>((best, right) => (daysLeft(right) > daysLeft(best) ? right : best), undefined)

export const longestSmoothRight = (groups: IEquityGroup[]) =>
  longest(groups.flatMap(({ userEquitiesVOList }) => userEquitiesVOList))

/** A right for several cars counts by its first place. */
export const longestSelfWashRight = (groups: IEquityGroup[]) =>
  longest(groups.flatMap(({ userEquitiesVOList }) => userEquitiesVOList.slice(0, 1)))

const LONGEST_NAME = 10

/** A phone number that serves as nickname is shown with its middle hidden. */
export function displayName(nickname?: string | null, phone?: string | null) {
  if (!nickname) return 'Vel家人'
  if (nickname === phone) return `${phone.slice(0, 3)}****${phone.slice(-4)}`
  const characters = [...nickname]
  return characters.length > LONGEST_NAME ? `${characters.slice(0, LONGEST_NAME).join('')}...` : nickname
}
