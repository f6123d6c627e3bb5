/*
 * Shows how coupons are obtained and used. The wording sits in `blocks`; the page only lays it out
 * and numbers the answers.
 */
import styles from './couponHelp.module.css'

/**
 * Texts double as React keys: a question must be unique on the page, an answer within its block.
 */
const blocks = [
  {
    question: 'Q1.如何获得优惠券及兑换码？',
    answers: [
      '参加 APP 内的优惠券活动，领取后自动放入“好礼券”。',
      '把活动分享给好友，好友参加后双方都可获得优惠券。',
      '关注“Vandrel智能洗车”微信公众号，线上和线下活动会不定期发放优惠券和兑换码。',
    ],
  },
  {
    question: 'Q2.如何使用优惠券？',
    answers: [
      '支付订单时选择优惠券，即可按券面说明减少应付金额。',
      '每笔订单限用一张优惠券，每张优惠券限用一次，不兑换现金。',
      '优惠券抵扣的部分不开具发票。',
      '优惠券不能用于账户充值。',
      '优惠券不得出售或转让，过期后自动作废。',
      '已使用的优惠券不予退还。',
    ],
  },
]

export default function CouponsInstructionsPage() {
  return (
    <div className={styles.page}>
      {blocks.map(({ question, answers }) => (
        <section key={question}>
          <h2>{question}</h2>
          {answers.map((answer, index) => (
            <p key={answer}>
              {index + 1}.{answer}
            </p>
          ))}
        </section>
      ))}
    </div>
  )
}
