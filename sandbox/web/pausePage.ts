/*
 * Builds the page that a driver sees when a washing machine can't be used. The station's status
 * picks a title and a text, and the device number is printed below them.
 */
import { enum_work_status } from '../../src/constants/station'
import { html } from '../desk/html'
import { webPage } from './layout'

/**
 * Only statuses with a reason of their own are listed. A new one needs just an entry here, with
 * its title first, because pausePage destructures the pair by position.
 */
const reasons: Record<string, [title: string, text: string]> = {
  [enum_work_status.building]: ['门店建设中', '这台洗车机正在安装，开业后欢迎光临。'],
  [enum_work_status.unbuild]: ['门店筹备中', '这台洗车机尚未安装，敬请期待。'],
  [enum_work_status.openingSoon]: ['即将开业', '感谢您的关注，开业后欢迎光临。'],
  [enum_work_status.closed]: ['门店已关闭', '这家门店已停止营业，请前往其他门店洗车。'],
}
const paused: [string, string] = ['洗车机暂停服务', '非常抱歉，洗车机正在维护或休息。请稍后再来，或前往其他门店洗车。']

export function pausePage(status: string, deviceNo: string) {
  // An unlisted status, or none in the address, falls back to the general maintenance text, so the
  // page always has a title and a text.
  const [title, text] = reasons[status] ?? paused
  return webPage(
    title,
    `<svg viewBox="0 0 120 90" width="160" style="display:block;margin:32px auto 20px"><rect x="8" y="14" width="104" height="10" rx="5" fill="#c5d1da"/><path d="M14 24h14v56H14zM92 24h14v56H92z" fill="#dfe6eb"/><circle cx="60" cy="52" r="22" fill="#fce032"/><path d="M53 43v18M67 43v18" stroke="#222" stroke-width="6" stroke-linecap="round"/></svg>
    ${html`<h1 style="text-align:center">${title}</h1><p style="text-align:center">${text}</p><p style="text-align:center"><small>设备编号 ${deviceNo}</small></p>`}
    <button onclick="act('home')">查看其他门店</button>`,
  )
}
