import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { enum_tab_type, ORDER_TAB_ITEM, TAB_LIST } from '@/constants/tabs'
import { showToast } from '@/platform/dialogs'
import { type MiniProgramCard, native } from '@/platform/native'
import { navigateBack, navigateTo, setNavigationBarColor } from '@/platform/navigation'
import { getCurrentPages } from '@/platform/pageStack'
import { getDispatch, getState } from './storeFactory'

const darkOnLight = { frontColor: '#000000', backgroundColor: '#ffffff' }
const lightOnDark = { frontColor: '#ffffff', backgroundColor: '#000000' }

/** Closes what lies above the main page, or opens it. */
function closeOthers() {
  const open = getCurrentPages()
  const above = open.length - 1 - open.findIndex(({ path }) => path === pages.main())
  if (above === open.length) navigateTo(pages.main())
  else if (above) navigateBack({ delta: above })
}

/** Back to the main page, on the given tab or the current one. */
export function gotoHomePage(tab?: enum_tab_type) {
  closeOthers()
  const currentTabItem = [...TAB_LIST, ORDER_TAB_ITEM].find(({ value }) => value === tab)
  if (currentTabItem) getDispatch()({ type: 'bottomTabModel/changeTab', payload: { currentTabItem } })
  const { value } = getState().bottomTabModel.currentTabItem
  setNavigationBarColor(value === enum_tab_type.main ? darkOnLight : lightOnDark)
}

type Card = Pick<MiniProgramCard, 'title' | 'description' | 'thumbImageUrl' | 'path'> &
  Partial<Pick<MiniProgramCard, 'webpageUrl' | 'miniProgramType'>>

/**
 * Shares a card that opens the operator's mini program into a WeChat chat; says so where that fails. Completes with
 * whether WeChat reports the card as sent.
 */
export async function shareWeChatMiniProgram(card: Card) {
  const { isInstalled, shareMiniProgram } = native.wechat
  const always = { userName: settings.miniProgramId, scene: 0 }
  try {
    if (await isInstalled()) {
      await shareMiniProgram({ webpageUrl: settings.companyOrigin, miniProgramType: 0, ...card, ...always })
      return true
    }
    showToast('请先安装微信')
  } catch {
    showToast('分享失败，请重试')
  }
  return false
}
