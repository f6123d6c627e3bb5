import { callHotLine, hotLineNumber } from '@/models/contact'
import { showModal } from '@/platform/dialogs'

/** After an emergency stop, only the operator's staff can move the machine back to its place. */
export function offerHotLine(stationNum?: number) {
  const number = hotLineNumber(stationNum)
  showModal({
    title: '请联系客服归位',
    content: number,
    cancelText: '取消',
    cancelColor: '#333',
    confirmText: '拨打',
    confirmColor: '#333',
    success: ({ confirm }) => void (confirm && callHotLine(number)),
  })
}
