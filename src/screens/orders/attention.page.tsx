/*
 * Lists what to mind during a wash, each note with its picture, and links to further help on the
 * web. The machineType parameter picks the set: tunnel has its own, and any other value or none
 * gets the general notes.
 */
import { asset } from '@/constants/files'
import { settings } from '@/constants/settings'
import { navigateToWeb } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import styles from './notes/notes.module.css'

const pictures = asset('/static-web-new/wechat/images/autowash')

/**
 * The order is bound to the pictures, which are numbered from 1: the third tunnel note shows
 * wash_attention_tunnel_3.png. The text is also the list key, so it must be unique within a set.
 */
const notes = {
  tunnel: [
    '洗车全程请拉手刹、挂P档、禁止移动车辆。',
    '洗车区域禁止上下车或伸出窗外张望，因机器移动容易发生危险。',
    '须等洗车完成“绿灯亮”后才能驶离洗车机。请不要提前离开，也不要逗留太久。',
    '紧急停止将结束全部订单，可能会影响到正在洗车的其他人，请谨慎操作，需重新扫码，才能再次服务。',
  ],
  others: [
    '洗车期间禁止移动车辆、上下车或伸出窗外张望，因机器移动容易发生危险。',
    '不要站在洗车机门口或内部，误挡感应探头发生错误判断。',
    '轮胎停在黄线内并回正方向盘，避免轮胎歪斜，使轮毂与毛刷更贴合，洗的更干净。',
    '紧急停止洗车机后，本次服务结束，请谨慎操作，需重新扫码，才能再次服务。',
  ],
}

export default function WashAttentionPage() {
  const isTunnel = usePageParams().machineType === 'tunnel'
  const prefix = isTunnel ? 'wash_attention_tunnel_' : 'wash_attention_'
  return (
    <div className={styles.page}>
      <ul>
        {notes[isTunnel ? 'tunnel' : 'others'].map((text, index) => (
          <li key={text} className={styles.note}>
            <img src={`${pictures}/${prefix}${index + 1}.png`} alt="" />
            <p>{text}</p>
          </li>
        ))}
      </ul>
      <button
        type="button"
        className={styles.more}
        onClick={() => navigateToWeb(`${settings.webOrigin}/mycenter/help/autowashStrategy.html`)}
      >
        查看更多帮助
      </button>
    </div>
  )
}
