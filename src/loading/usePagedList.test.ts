/*
 * Checks the paged list against a service that the tests play by hand. `listOf` renders the hook
 * with two items a page and records each request in `asked`, so an index there is the number of a
 * request, not of a page. Mounting asks for page 1 as `asked[0]`. A test then settles requests in
 * the order it wants, or rerenders with another `of` to start another list.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { dialogs } from '@/platform/dialogs'
import type { PageQuery } from './pager'
import { usePagedList } from './usePagedList'

const refusal = { code: 500, msg: '系统维护中' }

function listOf(first: { of: string; mayShrink?: boolean }) {
  const asked: { of: string; page: number; answer: (items: string[]) => Promise<void>; refuse: () => Promise<void> }[] =
    []
  const hook = renderHook(
    ({ of, mayShrink }: typeof first) =>
      usePagedList(
        ({ page }: PageQuery) =>
          new Promise<string[]>((resolve, reject) => {
            const refuse = () => act(async () => reject(refusal))
            asked.push({ of, page, answer: items => act(async () => resolve(items)), refuse })
          }),
        { pageSize: 2, of, mayShrink },
      ),
    { initialProps: first },
  )
  return { asked, hook, list: () => hook.result.current }
}

test('a page is asked for once at a time, and again after a failure', async () => {
  const { asked, list } = listOf({ of: 'washes' })
  await asked[0].answer(['a', 'b'])
  await act(async () => void list().loadNext())
  await act(async () => void list().loadNext())
  // The second `loadNext` found page 2 still on its way and asked for nothing.
  expect(asked.map(({ page }) => page)).toEqual([1, 2])
  await asked[1].refuse()
  expect(list()).toMatchObject({ items: ['a', 'b'], status: 'failed', failure: refusal })
  await act(async () => void list().loadNext())
  await asked[2].answer(['c'])
  expect(asked[2].page).toBe(2)
  expect(list()).toMatchObject({ items: ['a', 'b', 'c'], status: 'end' })
})

test('an item that newer ones have pushed onto the next page shows once', async () => {
  const { asked, list } = listOf({ of: 'washes' })
  await asked[0].answer(['b', 'a'])
  await act(async () => void list().loadNext())
  // Without `keyOf` the item itself is the key, so the second `a` is left out.
  await asked[1].answer(['a', 'older'])
  expect(list().items).toEqual(['b', 'a', 'older'])
})

test('a late answer for another tab never reaches the list', async () => {
  const { asked, hook, list } = listOf({ of: 'washes' })
  await asked[0].answer(['wash', 'wash 2'])
  await act(async () => void list().loadNext())
  hook.rerender({ of: 'gifts' })
  expect(list().items).toEqual([])
  await asked[2].answer(['gift'])
  // `asked[1]` is page 2 of the washes, still open when the tab changed. Its answer comes last and
  // must not be added to the gifts.
  await asked[1].answer(['wash 3'])
  expect(list()).toMatchObject({ items: ['gift'], status: 'end' })
})

test('what comes of a tap in one tab never changes the next one', async () => {
  const { asked, hook, list } = listOf({ of: 'washes' })
  await asked[0].answer(['a'])
  const { change } = list()
  act(() => change(items => items.map(item => `${item} read`)))
  expect(list().items).toEqual(['a read'])
  hook.rerender({ of: 'gifts' })
  await asked[1].answer(['b'])
  // This `change` was taken from the list of washes, so after the switch it must leave the gifts
  // alone.
  act(() => change(items => items.map(item => `${item} read`)))
  expect(list().items).toEqual(['b'])
})

test('a refused refresh keeps what is shown, and says why', async () => {
  const { asked, list } = listOf({ of: 'washes' })
  await asked[0].answer(['a'])
  await act(async () => void list().refresh())
  expect(list()).toMatchObject({ items: ['a'], refreshing: true })
  await asked[1].refuse()
  // The status is still `end` from the first answer, whose one item was less than a full page. The
  // refusal is told in a toast instead.
  expect(list()).toMatchObject({ items: ['a'], refreshing: false, status: 'end' })
  expect(dialogs.getState().toast?.text).toBe(refusal.msg)
})

test('who comes back finds every page up to date, and can go on from there', async () => {
  const { asked, list } = listOf({ of: 'coupons' })
  await asked[0].answer(['a', 'b'])
  await act(async () => void list().loadNext())
  await asked[1].answer(['c', 'd'])
  await act(async () => void list().reread())
  expect(list()).toMatchObject({ items: ['a', 'b', 'c', 'd'], refreshing: false })
  // The reread is still under way, so this asks for no further page: the page numbers at the end
  // hold no 3.
  await act(async () => void list().loadNext())
  await asked[2].answer(['b', 'c'])
  await asked[3].answer(['d', 'e'])
  expect(list()).toMatchObject({ items: ['b', 'c', 'd', 'e'], status: 'more' })
  await act(async () => void list().reread())
  await asked[4].answer(['b', 'c'])
  await asked[5].refuse()
  expect(list()).toMatchObject({ items: ['b', 'c', 'd', 'e'], status: 'more' })
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 2, 1, 2])
})

// `e` stands at index 4, on page 3 of two items each. The new head tells how far the items have
// moved: with one more in front, `e` is at index 5, still on page 3; with one less it is at index
// 3, so page 2 is read.
test.each([
  { what: 'nothing new', head: ['a', 'b'], page: 3, answer: ['e', 'f'], items: ['a', 'b', 'c', 'd', 'e', 'f', 'g'] },
  {
    what: 'a new one',
    head: ['new', 'a'],
    page: 3,
    answer: ['d', 'e'],
    items: ['new', 'a', 'b', 'c', 'd', 'e', 'f', 'g'],
  },
  { what: 'one less', head: ['b', 'c'], page: 2, answer: ['d', 'e'], items: ['b', 'c', 'd', 'e', 'f', 'g'] },
])('with $what at the head, the page of an item that may have changed is read again', async known => {
  const { asked, list } = listOf({ of: 'washes' })
  for (const [index, page] of [['a', 'b'], ['c', 'd'], ['e', 'f'], ['g']].entries()) {
    // Page 1 was asked for on mounting, so only the later pages need `loadNext`.
    if (index) await act(async () => void list().loadNext())
    await asked[index].answer(page)
  }
  await act(async () => void list().reread(item => item === 'e'))
  await asked[4].answer(known.head)
  expect(asked.slice(4).map(({ page }) => page)).toEqual([1, known.page])
  await asked[5].answer(known.answer)
  expect(list()).toMatchObject({ items: known.items, status: 'end' })
})

test('what has moved up since others vanished is found on the earlier pages', async () => {
  const { asked, list } = listOf({ of: 'favourites', mayShrink: true })
  const service = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h']
  const answerAll = async () => {
    // `splice(0)` empties `asked` first, so requests made in reply to these answers wait for the
    // next `answerAll`.
    for (const { page, answer } of asked.splice(0)) await answer(service.slice(page * 2 - 2, page * 2))
  }
  await answerAll()
  service.splice(0, 1)
  await act(async () => void list().loadNext())
  // `c` has moved up to page 1, and page 2 is now `d` and `e`, so `c` can show only if page 1 is
  // read again as well.
  await answerAll()
  expect(list().items).toEqual(['a', 'b', 'c', 'd', 'e'])
  service.splice(0, 3)
  // The service now holds `e` to `h`: `f` is on page 1, `g` and `h` are on page 2, and page 3 is
  // empty. What has vanished there stays in the list.
  await act(async () => void list().loadNext())
  await answerAll()
  await answerAll()
  expect(list()).toMatchObject({ items: ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h'], status: 'end' })
})
