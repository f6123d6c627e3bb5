import { enum_message_type } from '../../src/constants/app'
import { html } from '../desk/html'
import { webPage } from './layout'

/** Where a right gets its plate, or another one. */
export const carsPage = (userEquitiesId: string, plate: string) =>
  webPage(
    '绑定车牌',
    `<h1>绑定车牌</h1>
    <p>权益只能用于绑定的车辆，请填写完整车牌号。</p>
    ${html`<form data-right="${userEquitiesId}"><input name="carNo" value="${plate}" placeholder="如 浙A12345" aria-label="车牌号" maxlength="8" autocomplete="off"><button>确认绑定</button></form>`}
    <p role="alert"></p>
    <script>
      document.querySelector('form').onsubmit = async event => {
        event.preventDefault()
        const { dataset, elements } = event.target
        const answer = await fetch('/point/userEquities/modifyEquitiesCarNo', {
          method: 'POST',
          headers: { accesstoken: JSON.parse(localStorage.getItem('accessToken') || '""') },
          body: JSON.stringify({ userEquitiesId: dataset.right, carNo: elements.carNo.value.trim().toUpperCase() }),
        })
        const { success, msg } = await answer.json()
        if (success) act('${enum_message_type.BACK_PAGE}')
        else document.querySelector('[role=alert]').textContent = msg
      }
    </script>`,
  )
