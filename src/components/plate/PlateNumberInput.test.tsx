/*
 * Drives the plate input as a driver would, by tapping cells and keys, and checks the cells, the
 * submitted plate and the toast. Cells are read through their labels rather than their markup. The
 * dialogs store is shared by all the tests, so it is reset after each one.
 */
import { act, cleanup, fireEvent, render, screen, within } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { dialogs } from '@/platform/dialogs'
import { pressBack } from '@/platform/pageStack'
import { PlateNumberInput } from './PlateNumberInput'

afterEach(() => {
  cleanup()
  // A toast left over from one test would fail the cases below that expect none.
  dialogs.setState({ toast: undefined })
})

/**
 * Cells count from 1 here. The pattern is anchored only at the start, because a filled cell has
 * its character after the position.
 */
const focus = (cell: number) => fireEvent.click(screen.getByLabelText(new RegExp(`^车牌第${cell}位`)))
/**
 * Searches inside the keyboard only, since a typed character also appears in its cell.
 */
const press = (keys: string[]) => {
  for (const key of keys) fireEvent.click(within(screen.getByLabelText('车牌键盘')).getByText(key))
}
const remove = () => fireEvent.click(screen.getByLabelText('删除'))
/**
 * The label "车牌第3位 D" splits at the space and gives "D"; an empty cell has no second part and
 * counts as "_".
 */
const cells = () =>
  screen
    .getAllByLabelText(/^车牌第/)
    .map(cell => cell.getAttribute('aria-label')?.split(' ')[1] ?? '_')
    .join('')

it('types a plate from the first cell to the last and hands it over with 完成', () => {
  const onSubmit = vi.fn()
  const onKeyboard = vi.fn()
  render(<PlateNumberInput onSubmit={onSubmit} onKeyboard={onKeyboard} />)
  focus(1)
  press([...'粤BD1234'])
  press(['完成'])
  expect([onSubmit.mock.lastCall, onKeyboard.mock.lastCall]).toEqual([['粤BD1234'], [false]])
  expect(screen.queryByLabelText('车牌键盘')).toBeNull()
})

// 浙A1234 leaves cell 7 empty, while 浙A123456 fills all eight cells but matches no kind of plate.
// Both must bring the toast and submit nothing.
it.each([
  ['an empty cell', '浙A1234'],
  ['a plate of no class', '浙A123456'],
])('keeps the keyboard up for %s', (_, plate) => {
  const onSubmit = vi.fn()
  render(<PlateNumberInput defaultNumber={plate} onSubmit={onSubmit} />)
  focus(8)
  press(['完成'])
  expect(dialogs.getState().toast?.text).toBe('请输入正确车牌号')
  expect(onSubmit).not.toHaveBeenCalled()
  screen.getByLabelText('车牌键盘')
})

// Unlike 完成, back closes the keyboard with an incomplete plate too: the cells keep 粤BD1, but an
// empty text is submitted.
it.each([
  ['what was typed so far', '粤BD1', ''],
  ['a whole plate', '粤BD12345', '粤BD12345'],
])('can be left by back, which keeps %s', (_, plate, submitted) => {
  const onSubmit = vi.fn()
  render(<PlateNumberInput onSubmit={onSubmit} />)
  focus(1)
  press([...plate])
  // pressBack is called outside any React event, so act is needed to apply the state changes
  // before the checks.
  act(pressBack)
  expect(screen.queryByLabelText('车牌键盘')).toBeNull()
  expect(cells()).toBe(plate.padEnd(8, '_'))
  expect(onSubmit).toHaveBeenCalledWith(submitted)
})

// The two deletions empty cells 8 and 7 and leave the focus on cell 6, so the 9 replaces the 3
// there.
it('deletes the focused character and goes back one cell', () => {
  render(<PlateNumberInput defaultNumber="浙AD12345" onSubmit={() => {}} />)
  focus(8)
  remove()
  remove()
  press(['9'])
  expect(cells()).toBe('浙AD129__')
})

// Typing in cell 8 or deleting in cell 1 ends the input. Only a typed character that completes no
// valid plate brings the toast: 6 after 浙A12345 does, while deleting the first character submits
// an empty text silently.
it.each([
  { plate: '浙AD1234', from: 8, key: '5', submits: '浙AD12345' },
  { plate: '浙A12345', from: 8, key: '6', submits: '', says: '请输入正确车牌号' },
  { plate: '浙A12345', from: 1, submits: '' },
])(
  'closes past its last or first cell where it doesn’t go round: $key after $plate',
  ({ plate, from, key, ...then }) => {
    const onSubmit = vi.fn()
    render(<PlateNumberInput defaultNumber={plate} closesAtEnd onSubmit={onSubmit} />)
    focus(from)
    if (key) press([key])
    else remove()
    expect(screen.queryByLabelText('车牌键盘')).toBeNull()
    expect([onSubmit.mock.lastCall, dialogs.getState().toast?.text]).toEqual([[then.submits], then.says])
  },
)

// 沪C8 replaces the starting cells and the empty text after it changes nothing. Once cell 3 has the
// focus, 浙A12345 is ignored and the typed 9 stays.
it('shows another plate that arrives, and keeps its cells when none does or the driver is typing', () => {
  const { rerender } = render(<PlateNumberInput onSubmit={() => {}} />)
  expect(cells()).toBe('浙A______')
  rerender(<PlateNumberInput defaultNumber="沪C8" onSubmit={() => {}} />)
  rerender(<PlateNumberInput defaultNumber="" onSubmit={() => {}} />)
  expect(cells()).toBe('沪C8_____')
  focus(3)
  press(['9'])
  rerender(<PlateNumberInput defaultNumber="浙A12345" onSubmit={() => {}} />)
  expect(cells()).toBe('沪C9_____')
})
