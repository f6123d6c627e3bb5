/**
 * Classifies licence plates and supports typing them into eight cells. cellsOf spreads a plate
 * over the cells, keyboardFor and keyboardRows give the keys for the cell in focus, nextCell moves
 * the focus, and plateOf joins the cells and returns the text only if it is a complete plate.
 * plateOf relies on the classes of checkAutoNo, except for temporary plates. isEmpty stands apart:
 * it counts an object's own keys, so numbers and booleans are empty like null.
 */
export const isEmpty = (value: unknown) => Object.keys(value ?? {}).length === 0

const PLATE_CLASS = {
  illegal: { val: 0, name: '非法车牌', type: '0', status: false },
  ordinary: { val: 1, name: '传统普通车牌', type: '1', status: true },
  smallElectric: { val: 2, name: '新能源小型车牌', type: '1', status: true },
  largeElectric: { val: 3, name: '新能源大型车牌', type: '1', status: true },
  police: { val: 4, name: '警车牌', type: '2', status: true },
  drivingSchool: { val: 5, name: '驾校车牌', type: '2', status: true },
  embassy: { val: 6, name: '大使馆车牌', type: '2', status: true },
  other: { val: 999, name: '其他车牌', type: '2', status: true },
}

const PROVINCE = '京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼'

/** The order matters: a plate belongs to the first class whose pattern fits. */
const PATTERNS = [
  { pattern: `[${PROVINCE}][A-Z][A-Z0-9]{5}`, plateClass: PLATE_CLASS.ordinary },
  { pattern: `[${PROVINCE}][A-Z][A-HJK][A-HJ-Z0-9][0-9]{4}`, plateClass: PLATE_CLASS.smallElectric },
  { pattern: `[${PROVINCE}][A-Z][0-9]{5}[A-HJK]`, plateClass: PLATE_CLASS.largeElectric },
  { pattern: `[${PROVINCE}][A-Z][A-Z0-9]{4}警`, plateClass: PLATE_CLASS.police },
  { pattern: `[${PROVINCE}][A-Z][A-Z0-9]{4}学`, plateClass: PLATE_CLASS.drivingSchool },
  { pattern: '使[0-9]{6}', plateClass: PLATE_CLASS.embassy, wordLength: 4 },
  { pattern: '[0-9]{6}使', plateClass: PLATE_CLASS.embassy, wordLength: 3 },
  { pattern: `[${PROVINCE}领][A-Z][A-Z0-9]{4}[A-Z0-9领挂港澳]`, plateClass: PLATE_CLASS.other },
].map(({ pattern, ...rest }) => ({ pattern: new RegExp(`^${pattern}$`), ...rest }))

/**
 * A plate that fits no pattern gets the class illegal, so callers can read status without checking
 * for undefined.
 */
export function checkAutoNo(plate: string) {
  const match = PATTERNS.find(({ pattern }) => pattern.test(plate))
  // Where the text is split: after two characters unless the pattern says otherwise, as in 使123
  // and 456, or 123 and 456使.
  const wordLength = match?.wordLength ?? 2
  return {
    ...(match?.plateClass ?? PLATE_CLASS.illegal),
    autoWord: plate.slice(0, wordLength),
    autoStr: plate.slice(wordLength),
  }
}

/** The last cell is for new-energy plates and may stay empty. */
export const PLATE_CELLS = 8

export const START_CELLS: readonly string[] = ['浙', 'A', '', '', '', '', '', '']

/**
 * Gives eight cells whatever the length: a short plate is filled up with empty cells, and
 * characters past the eighth are dropped.
 */
export const cellsOf = (plate: string) => Array.from({ length: PLATE_CELLS }, (_, index) => plate[index] ?? '')

/**
 * Going back adds 7 instead of subtracting 1, because % would keep the minus sign: (0 + 7) % 8 is
 * 7.
 */
export const nextCell = (index: number, remove: boolean) => (index + (remove ? PLATE_CELLS - 1 : 1)) % PLATE_CELLS

/**
 * Temporary plates have no class of their own and checkAutoNo calls them illegal, so plateOf lets
 * them through by this pattern.
 */
const TEMPORARY = new RegExp(`^[${PROVINCE}][A-Z][A-Z0-9]{4}临$`)

export function plateOf(cells: readonly string[]) {
  const plate = cells.join('')
  // A gap would vanish in the join: with the fifth cell empty, 浙A12 and 345 would pass for the
  // ordinary plate 浙A12345.
  const complete = cells.slice(0, PLATE_CELLS - 1).every(Boolean)
  return complete && (checkAutoNo(plate).status || TEMPORARY.test(plate)) ? plate : undefined
}

export interface PlateKey {
  value: string
  disabled?: boolean
  special?: boolean
  delete?: boolean
}

export const PLATE_KEYBOARD = { provinces: 1, letters: 2, lettersAndDigits: 3, lettersDigitsAndSpecial: 4 } as const
/**
 * The union 1 | 2 | 3 | 4, under the same name as the table of values.
 */
export type PLATE_KEYBOARD = (typeof PLATE_KEYBOARD)[keyof typeof PLATE_KEYBOARD]

export function keyboardFor(cell: number, province?: string): PLATE_KEYBOARD {
  if (cell === 0) return PLATE_KEYBOARD.provinces
  // After 使 come digits only, so its second cell falls through to the keyboard that has them
  // enabled.
  if (cell === 1 && province !== '使') return PLATE_KEYBOARD.letters
  // Cell 6 holds the seventh character, where endings such as 学, 警 or 临 stand.
  return cell === 6 ? PLATE_KEYBOARD.lettersDigitsAndSpecial : PLATE_KEYBOARD.lettersAndDigits
}

const DELETE: PlateKey = { value: '', delete: true }
const DIGITS = '1234567890'

/**
 * Disabled characters keep their key, so the rows hold their shape from one keyboard to the next.
 */
const keys = (characters: string, disabled = ''): PlateKey[] =>
  Array.from(characters, value => ({ value, disabled: disabled.includes(value) }))

const provinceRows = () => [
  keys('京津渝沪冀晋辽吉黑苏'),
  keys('浙皖闽赣鲁豫鄂湘粤琼'),
  keys('川贵云陕甘青蒙桂宁新'),
  [...keys('藏使领警学港澳', '警学港澳'), DELETE],
]

const letterRows = (disabledDigits = '') => [
  keys(DIGITS, disabledDigits),
  keys('QWERTYUOP', 'O'),
  keys('ASDFGHJKL'),
  [...keys('ZXCVBNM'), DELETE],
]

export function keyboardRows(keyboard: PLATE_KEYBOARD): PlateKey[][] {
  if (keyboard === PLATE_KEYBOARD.provinces) return provinceRows()
  if (keyboard === PLATE_KEYBOARD.letters) return letterRows(DIGITS)
  if (keyboard === PLATE_KEYBOARD.lettersAndDigits) return letterRows()
  // above the others, which thus stay under a finger that taps twice
  return [keys('学警临港澳').map(key => ({ ...key, special: true })), ...letterRows()]
}
