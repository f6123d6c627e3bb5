/*
 * Tries the shared parts of the screens on gallery pages: dialogs, panels, the plate keyboard,
 * lists, carousels and pictures. Most tests open one gallery page and use it by touch, keys or the
 * back button. The list tests answer the page's requests themselves through serveRecords, whose
 * state they can change while the page is open.
 */
import { readdirSync } from 'node:fs'
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const openGallery = (page: string) => openPhone(`/tests/gallery/#/gallery/${page}`)

test('every button has a name', async () => {
  const phone = await openGallery('dialogs')
  // The pages are read from the folder, so a new gallery page is covered as soon as its file is
  // there.
  for (const file of readdirSync(`${import.meta.dirname}/gallery`).filter(name => name.endsWith('.page.tsx'))) {
    const name = file.replace('.page.tsx', '')
    await phone.goto(`/tests/gallery/#/gallery/${name}`)
    await phone.getByRole('button', { name: '返回' }).first().waitFor()
    // The name passed to expect tells which page has the nameless button.
    expect(await phone.getByRole('button', { name: /^$/ }).count(), name).toBe(0)
  }
})

test('back closes the top dialog first, and none that must be answered', async () => {
  const phone = await openGallery('dialogs')
  await phone.getByRole('button', { name: '紧急停止' }).tap()
  await phone.getByRole('dialog', { name: '确定要紧急停止吗？' }).waitFor()
  await phone.goBack()
  await phone.getByText('返回', { exact: true }).waitFor()
  expect(await phone.getByRole('dialog').count()).toBe(0)

  await phone.getByRole('button', { name: '必须确认' }).tap()
  const must = phone.getByRole('dialog')
  await must.waitFor()
  await phone.goBack()
  // count doesn't wait, so a dialog about to close must get the chance to vanish before it is
  // counted.
  await phone.drawn()
  expect(await must.count()).toBe(1)
  await must.getByRole('button', { name: '知道了' }).tap()

  // The refused step back must leave the address as it was, so that the next one leads to the main
  // page.
  await phone.waitForURL('**/#/gallery/dialogs')
  await phone.goBack()
  await phone.waitForURL('**/#/pages/index/index')
})

test('keys reach nothing below a dialog, and go on from the button that opened it', async () => {
  const phone = await openGallery('dialogs')
  const opener = phone.getByRole('button', { name: '选择', exact: true })
  await opener.press('Enter')
  const dialog = phone.getByRole('dialog', { name: '不洗了？' })
  await dialog.waitFor()
  // Backwards from the dialog is where the page below would come next, so this is the way focus
  // could slip out.
  await phone.keyboard.press('Shift+Tab')
  expect(await phone.locator('#app section :focus:not([role=dialog] *)').count()).toBe(0)
  await dialog.getByRole('button', { name: '取消' }).press('Enter')
  await dialog.waitFor({ state: 'detached' })
  // Focus is checked after the dialog is gone, since it returns to the opener on closing.
  expect(await opener.evaluate(button => button === document.activeElement)).toBe(true)
})

test('a panel closes by its button, its mask and back, but not by a tap on itself', async () => {
  const phone = await openGallery('controls')
  const panel = phone.getByRole('dialog', { name: '选择车型' })
  // The second way taps near the top of the screen, on the mask above the panel. They are
  // functions so that each one runs in its own round, with the panel open.
  const ways = [
    () => panel.getByRole('button', { name: '关闭' }).tap(),
    () => phone.touchscreen.tap(180, 40),
    () => phone.goBack(),
  ]
  for (const close of ways) {
    await phone.getByRole('button', { name: '选择车型' }).tap()
    // If this tap closed the panel, the step back in the last round would leave the gallery page
    // instead.
    await panel.getByText('第 3 种车型').tap()
    await close()
    await panel.waitFor({ state: 'detached' })
  }
})

test('a tap above the plate keyboard moves to another cell, or lets the keyboard go', async () => {
  const phone = await openGallery('plates')
  const first = phone.getByLabel(/^车牌第1位/)
  // Measured before the keyboard opens; the taps below go to bare points on the screen, as a
  // finger would, whatever lies there.
  const { x, y } = (await first.boundingBox()) ?? { x: 0, y: 0 }
  const key = (name: string) => phone.getByRole('dialog').getByRole('button', { name, exact: true })
  await phone.getByLabel('车牌第3位').tap()
  await key('D').tap()
  await phone.touchscreen.tap(x + 20, y + 20)
  await key('粤').tap()
  // This point lies below the cells but above the keyboard, so it hits neither.
  await phone.touchscreen.tap(x + 20, y + 150)
  await phone.getByRole('dialog').waitFor({ state: 'detached' })
  // The space at the end of the pattern picks cells whose label goes on after the place. D went to
  // place 3 and 粤 to place 1, and the A between them was not touched, which gives 粤AD.
  const typed = await phone.getByLabel(/^车牌第\d位 /).allTextContents()
  expect(typed.join('')).toBe('粤AD')
})

/** A test can change these answers while the page is open. */
interface Records {
  total: number
  fails: boolean
  asked: number[]
  note?: (number: number) => string
  /**
   * While this is pending, requests are already noted in asked but not answered. fails and total
   * are read afterwards, so changes made during the wait still count.
   */
  held?: Promise<void>
}

async function serveRecords(phone: Phone, service: Records) {
  await phone.route('**/gallery/records?*', async route => {
    const query = new URL(route.request().url()).searchParams
    const [page, size] = [Number(query.get('page')), Number(query.get('pageSize'))]
    service.asked.push(page)
    await service.held
    if (service.fails) return route.fulfill({ status: 502 })
    const from = (page - 1) * size
    // With 25 records and pages of 10, page 3 starts after 20 and gets min(10, 5) = 5 records, 21
    // to 25. Page 4 would come to -5, which is raised to 0 and gives an empty page.
    const length = Math.max(0, Math.min(size, service.total - from))
    const numbers = Array.from({ length }, (_, index) => from + index + 1)
    return route.fulfill({ json: numbers.map(number => `订单 ${number}${service.note?.(number) ?? ''}`) })
  })
}

/**
 * Finds the scrolling element as the parent of the closing notice, so it works only once the list
 * has reached its end.
 */
const scrollTo = (phone: Phone, top: number) =>
  phone
    .getByText('没有更多了')
    .locator('..')
    .evaluate((view, y) => view.scrollTo(0, y), top)

test('a list asks for page after page, again for a failed one, and says when it ends', async () => {
  const phone = await openPhone('/')
  const service: Records = { total: 25, fails: false, asked: [] }
  await serveRecords(phone, service)
  await phone.goto('/tests/gallery/#/gallery/list?refresh=1')
  await phone.getByText('订单 10').scrollIntoViewIfNeeded()
  await phone.getByText('订单 20').waitFor({ state: 'attached' })

  // Set after page 2 has arrived, so the failure hits page 3.
  service.fails = true
  await phone.getByText('订单 20').scrollIntoViewIfNeeded()
  await phone.getByRole('status').last().scrollIntoViewIfNeeded()
  const again = phone.getByRole('button', { name: '加载失败，点击重试' })
  await again.waitFor()
  service.fails = false
  await again.tap()
  await phone.getByText('没有更多了').waitFor()
  // The failed page is asked for again, not skipped, and its five records end the list without a
  // request for page 4.
  expect(service.asked).toEqual([1, 2, 3, 3])

  service.total = 0
  await scrollTo(phone, 0)
  let answer = () => {}
  // Holds the answer back so that the refreshing notice stays long enough to be seen; answer()
  // then lets it through.
  service.held = new Promise(resolve => {
    answer = resolve
  })
  await phone.swipe({ x: 180, y: 200 }, { x: 180, y: 400 })
  await phone.getByRole('status', { name: '正在刷新' }).waitFor()
  answer()
  await phone.getByText('还没有订单').waitFor()
})

test.each([320, 430])(
  'a long list draws what is near a screen %i wide, and every card keeps its place',
  async width => {
    const phone = await openPhone('/', { viewport: { width, height: 720 } })
    // Repeats the text 0 to 11 times, so heights vary: card 1 gets 7, card 2 gets 14 % 12 = 2 and
    // card 12 none. A list that assumed one height for all cards would misplace them.
    const note = (number: number) => '，带一段说明'.repeat((number * 7) % 12)
    await serveRecords(phone, { total: 95, fails: false, asked: [], note })
    await phone.goto('/tests/gallery/#/gallery/list')
    const cards = phone.getByText(/^订单 \d/)
    for (let last = 10; last < 95; last += 10)
      await phone.getByText(new RegExp(`^订单 ${last}(，|$)`)).scrollIntoViewIfNeeded()
    await phone.getByText('没有更多了').waitFor()
    // Of the 95 loaded cards, those far from the screen must not be in the document.
    expect(await cards.count()).toBeLessThan(60)

    const seenAt = async (top: number) => {
      await scrollTo(phone, top)
      const seen = () =>
        cards.evaluateAll(all => {
          // Looks for the card across the middle of the 720 high screen, counting a gap of up to
          // 20 below a card as part of it.
          const found = all.find(card => {
            const { top, bottom } = card.getBoundingClientRect()
            return top <= 360 && bottom + 20 > 360
          })
          return found && { text: found.textContent, top: found.getBoundingClientRect().top }
        })
      // After a jump the cards there may not be drawn yet, and seen gives nothing until one is.
      await expect.poll(seen).toBeTruthy()
      return seen()
    }
    const places = [0, 1100, 2300, 3100]
    const down = []
    for (const place of places) down.push(await seenAt(place))
    const up = []
    // Going up visits the places in reverse, and unshift puts the results back in the order of
    // down for the comparison.
    for (const place of places.toReversed()) up.unshift(await seenAt(place))
    expect(up).toEqual(down)
    // Guards against a list that doesn't scroll at all, which would also give equal results both
    // ways.
    expect(new Set(down.map(card => card?.text)).size).toBe(places.length)
  },
)

test('cards go round under the thumb and tell where they rest', async () => {
  const phone = await openGallery('carousels')
  const cards = phone.getByRole('region', { name: '卡片' })
  const box = await cards.getByRole('button', { name: '卡片一' }).boundingBox()
  const y = (box?.y ?? 0) + 40
  await phone.swipe({ x: 300, y }, { x: 60, y })
  await expect.poll(() => phone.locator('output').textContent()).toBe('二')
})

test('a chosen picture is made smaller, uploaded, and shown from the address that it got', async () => {
  const phone = await openGallery('pictures')
  const photo = await phone.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 4000, height: 2000 })
    const pen = canvas.getContext('2d') as CanvasRenderingContext2D
    // Coloured stripes at full quality give a large file, so that the later comparison of sizes
    // has something to show.
    for (let x = 0; x < 4000; x += 10) {
      pen.fillStyle = `hsl(${x} 80% 50%)`
      pen.fillRect(x, 0, 10, 2000)
    }
    return canvas.toDataURL('image/jpeg', 1).split(',')[1]
  })
  const buffer = Buffer.from(photo, 'base64')
  const chooser = phone.waitForEvent('filechooser')
  await phone.getByRole('button', { name: '添加照片' }).tap()
  await (await chooser).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer })
  await phone.getByRole('img', { name: '照片 1' }).waitFor()

  await phone.turn('bucket', 'refuse')
  await phone.getByRole('button', { name: '上传' }).tap()
  await phone.says('图片上传失败')

  // The refusal isn't lifted in between: it holds for one upload, and the chosen picture must
  // still be there for this second try.
  await phone.getByRole('button', { name: '上传' }).tap()
  const back = phone.getByRole('img', { name: '已上传' })
  await back.waitFor()
  // The width is 0 until the picture has loaded, hence the polling. The original was 4000 wide.
  await expect.poll(() => back.evaluate(image => (image as HTMLImageElement).naturalWidth)).toBe(1920)
  const [stored] = await phone.desk<{ key: string; size: number }[]>('bucket')
  expect(stored.key).toMatch(/\.jpeg$/)
  expect(stored.size).toBeLessThan(buffer.length / 2)

  await phone.getByRole('button', { name: '删除照片 1' }).tap()
  expect(await phone.getByRole('img', { name: '照片 1' }).count()).toBe(0)
})
