/*
 * Shows a problem in place of a page, with a way back unless the main page is on top.
 */
import { pages } from '@/constants/pages'
import { navigateBack, redirectTo } from '@/platform/navigation'
import { getCurrentPages, topPage } from '@/platform/pageStack'
import { StateView, type StateViewProps } from '../parts/StateView'

type PageNoticeProps = Pick<StateViewProps, 'cause' | 'title' | 'detail' | 'action'>

/**
 * With only one page on the stack, going back means opening the main page.
 */
const goBack = () => (getCurrentPages().length > 1 ? navigateBack() : redirectTo(pages.main()))

export const PageNotice = (notice: PageNoticeProps) => (
  <StateView {...notice} back={topPage()?.path === pages.main() ? undefined : { text: '返回', run: goBack }} />
)
