/**
 * Holds the fixed terms the goods sheet prints, which uses each rule as its list key, so no rule
 * may appear twice.
 */
interface Terms {
  intro?: string
  rules: string[]
}

export const rightTerms: Terms = {
  intro:
    '购买前请完整阅读畅洗权益的活动规则，尤其是免除或限制责任以及争议解决的条款，这些条款在规则中以加粗或下划线标出。',
  rules: [
    '权益可免费洗车，可用站点请在商城“省心购”页面查看。',
    '权益不记名、不挂失，领取后即与账号绑定并生效，不可转让，也不可转移至其他账号。',
  ],
}

export const couponTerms: Terms = {
  rules: [
    '洗车时使用本券可享优惠，可用站点和有效期请在商城“省心购”页面查看。',
    '每张券限用一次，使用后即失效。',
    '在可用站点用券洗车，同样可以获得泡泡。',
  ],
}
