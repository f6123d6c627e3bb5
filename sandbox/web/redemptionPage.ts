/*
 * Shows a form that sends a redemption code to the activity service and reports the result below
 * it. On success it lists what was received and empties the form; on failure it shows the
 * service's message and keeps the code for correction.
 */
import { enum_message_type } from '../../src/constants/app'
import { webPage } from './layout'

/**
 * A finished string rather than a function, since nothing in it depends on the request.
 */
export const redemptionPage = webPage(
  '兑换码使用',
  `<h1 class="name">兑换码使用</h1>
  <p>输入活动或合作方发放的兑换码，即可领取洗车券。</p>
  <form><input name="code" placeholder="请输入兑换码" aria-label="兑换码" maxlength="16" autocomplete="off"><button>立即兑换</button></form>
  <p role="alert"></p>
  <button class="plain" onclick="act('${enum_message_type.MY_COUPONS}')">查看好礼券</button>
  <script>
    document.querySelector('form').onsubmit = async event => {
      event.preventDefault()
      const { success, msg, data } = await call('/activity/redemption/use', { code: event.target.elements.code.value })
      const notice = document.querySelector('form + p')
      notice.role = success ? 'status' : 'alert'
      notice.textContent = success ? '兑换成功：' + data.join('、') : msg
      if (success) event.target.reset()
    }
  </script>`,
)
