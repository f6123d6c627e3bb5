import { isMobile } from '@/utils/mobile'

export const TYPE_OBJ: Record<string, { title: string; desc: string } | undefined> = {
  DYSFUNCTION: { title: '功能异常', desc: '页面闪退、卡顿、无响应等' },
  SOFTWARE_USE: { title: '软件使用', desc: '查找站点、扫码、支付等' },
  ACTIVITY: { title: '活动参与', desc: '优惠券、节日活动' },
  // the invisible character \u200b allows a line break there
  OTHER_PROBLEMS: { title: '其他问题', desc: '产品优化建议\u200b或其他问题' },
}

export interface Draft {
  type: string
  content: string
  phone: string
}

const SHORTEST = 10

/** Returns the first fault as the name of its field with the text to show there. */
export function faultOf({ type, content, phone }: Draft): Partial<Draft> | undefined {
  if (!type) return { type: '请选择问题类型' }
  if (!content) return { content: '请填写详细问题或上传截图' }
  if (content.length < SHORTEST) return { content: '描述字数不能低于10个汉字' }
  return phone && !isMobile(phone) ? { phone: '手机号错误，请确认 ' } : undefined
}
