/*
 * Builds a page for trying out by hand how the app deals with its embedded web pages. Links lead
 * to further pages, while buttons carry a message as JSON in data-message; one click handler on
 * the document parses and sends it. Whatever message comes back is shown in the output element.
 */
import { enum_message_type } from '../../src/constants/app'
import { html } from '../desk/html'
import { webPage } from './layout'

/**
 * Sample data by message type. A type without an entry still gets its button, but JSON.stringify
 * leaves out the undefined data, so only functionName is sent.
 */
const data: Record<string, unknown> = {
  [enum_message_type.A0]: { deviceNo: '3001' },
  [enum_message_type.CAR_INFO]: { id: 601, autoNo: '浙A36K7M' },
  [enum_message_type.OPEN_LOCATION]: {
    latitude: 30.2092,
    longitude: 120.2121,
    name: '滨江江南大道站',
    address: '滨江区江南大道 480 号',
  },
  [enum_message_type.RELOAD_ZAZIV_USERCODE]: { biz_content: 'partner-content' },
  [enum_message_type.CALL_PHONE]: '400-000-1234',
}

/**
 * One address with three uses: plain for the list of cars, type=check for choosing one,
 * userEquitiesId for binding a plate.
 */
const cars = '/mycenter/autoNo/cars.html'

const link = (label: string, address: string) => html`<a class="button" href="${address}">${label}</a>`

const button = (label: string, message: object) =>
  html`<button class="plain" data-message="${JSON.stringify(message)}">${label}</button>`

/** Has a button for every message that a web page can send to the app. */
export function testPage(elsewhere: string, step: number) {
  // The absolute path replaces that of the other origin's address and drops its query, so only
  // scheme, host and port remain from it.
  const unframed = new URL('/test/unframed.html', elsewhere).href
  return webPage(
    `消息测试${step ? ` ${step}` : ''}`,
    `<h1>消息测试</h1><output></output>
    ${link('下一页', `/test/messages.html?step=${step + 1}`)}
    ${link('在不受信任的地址打开', elsewhere)}
    ${button('不能内嵌的页面', { redirectUrl: `/pages/webview/index?webUrl=${encodeURIComponent(unframed)}` })}
    ${link('我的车辆', cars)}
    ${link('选择车辆', `${cars}?type=check`)}
    ${link('绑定车牌', `${cars}?userEquitiesId=70001&autoNo=`)}
    ${button('redirectUrl', { redirectUrl: '/subPackageSetting/pages/setting' })}
    ${Object.values(enum_message_type)
      .map(functionName => button(functionName, { functionName, data: data[functionName] }))
      .join('')}
    <script>
      document.onclick = ({ target }) => target.dataset.message && send(JSON.parse(target.dataset.message))
      addEventListener('message', ({ data }) => { document.querySelector('output').textContent = data })
    </script>`,
  )
}
