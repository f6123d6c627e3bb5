/*
 * Shows the terms for closing an account, as fixed text. The losses under the first point come
 * from a list whose texts also serve as React keys, so no two of them may be alike.
 */
import styles from './logoff.module.css'

const LOST = [
  'a. 您将无法再登录、使用该账号，账号内的资料也无法找回；',
  'b. 该账号的全部使用记录将被清空，包括洗车订单和站点搜索记录；',
  'c. 该账号内的余额、优惠券以及已购买的内容将被清空，且不予退还。',
]

export const ClosingTerms = () => (
  <div className={`scrolls ${styles.terms}`}>
    <p className={styles.lead}>
      账号注销后无法恢复，请您在申请前仔细阅读以下内容。如有疑问，可以联系Vandrel客服，我们将为您提供帮助。
    </p>
    <p>1. 注销账号即表示您放弃该账号内的一切资产和权益：</p>
    <ul>
      {LOST.map(text => (
        <li key={text}>{text}</li>
      ))}
    </ul>
    <p className={styles.deadline}>
      2. 提交注销申请后的15天内，如果您重新登录该账号，注销将自动停止；15天内没有登录的，注销正式生效。
    </p>
    <p>3. 注销生效后的15天内，该账号绑定的手机号或微信号不能用来注册新账号。</p>
    <p>
      4.
      注销期间，如果您的账号涉及争议纠纷，包括但不限于投诉、举报、诉讼、仲裁、国家有权机关调查等，Vandrel有权终止该账号的注销，无需另行取得您的同意。
    </p>
    <p>5. 注销账号并不免除您在注销之前的使用行为应当承担的责任。</p>
    <p>6. 其他未尽事宜，以Vandrel公布的《隐私政策》为准。</p>
  </div>
)
