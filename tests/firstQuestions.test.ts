import { expect, test } from 'vitest'
import { preparePhones } from './support/phone'

const openPhone = preparePhones()

test.each([
  ['a robot', '/subPackageAutowash/pages/washA0/index?deviceNo=3001', '支付 ¥'],
  ['a timed bay', '/subPackageAutowash/pages/washA0/index?deviceNo=3101', '下一步'],
  ['a guided bay', '/subPackageAutowash/pages/washA02/index?deviceNo=3201', '下一步'],
  ['a tunnel', '/subPackageAutowashTunelMicro/pages/index?factoryId=3401', '下一步'],
  ['a gantry', '/subPackageNormalWash/pages/startService?factoryId=3301', '我可以洗'],
  ['a rented bay', '/subPackageKestro/pages/selfWashReady/selfWashReady?stationId=3501', '下一步'],
])('the page of %s takes over whatever its HTML has asked the service', async (_, page, button) => {
  const phone = await openPhone(`/#${page}`, { userId: 20001 })
  await phone.reload()
  await phone.locator('button', { hasText: button }).first().waitFor()
  const questions = () => phone.evaluate(() => [...(window.earlyAnswers ?? [])])
  expect((await questions()).length).toBeGreaterThan(3)
  await expect.poll(async () => (await questions()).filter(([, answer]) => answer)).toEqual([])
})
