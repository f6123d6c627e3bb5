/*
 * Renders fixed safety and operating rules as titled sections. It loads nothing and keeps no
 * state, so changing the wording means changing the array alone.
 */
import styles from './terms.module.css'

/**
 * Titles and rules also serve as React keys, so no two titles, and no two rules within a section,
 * may be equal. The numbers come from the position, so a moved rule is renumbered and the text
 * mustn't carry its own number.
 */
const sections = [
  {
    title: '安全须知',
    rules: [
      '使用洗车机控制服务前，请您仔细阅读本安全须知及操作规程，并严格按照操作规程操作洗车机。如发现任何异常，请立即联系客服热线，由工作人员接管并维修。',
      '因违反操作规程或不可抗力造成的人身伤害及财产损失，由操作人自行承担全部法律责任，与洗车机运营方无关；因违反操作规程造成洗车机损坏的，由操作人照价赔偿。',
    ],
  },
  {
    title: '操作规程',
    rules: [
      '车辆未停正或后视镜未收起时，会立即触发洗车机防撞胶条，洗车机将暂停服务，并将费用原路退还。',
      '触发后您会收到洗车机恢复短信。短信在限定时间内有效，请在有效时间内完成复位。',
      '复位前，请将车辆停正，收起后视镜，关好车窗并收起天线，确认没有物品或人员阻挡洗车机。',
      '复位过程中，请再次确认没有物品或人员阻挡洗车机。如发生意外或遇到阻挡，请立即使用小程序或应用内的“紧急暂停”，确认现场安全后可再次复位。',
    ],
  },
]

const AgreementDetailPage = () => (
  <article className={styles.notice}>
    <h2>
      Vandrel智能洗车
      <br />
      防撞胶条复机须知
    </h2>
    {sections.map(({ title, rules }) => (
      <section key={title}>
        <h3>{title}</h3>
        {rules.map((rule, index) => (
          <p key={rule}>
            （{index + 1}）{rule}
          </p>
        ))}
      </section>
    ))}
  </article>
)

export default AgreementDetailPage
