/*
 * Tells the user that no washing machine was found and offers scanning as the way on.
 */
import { PageNotice } from '@/components/lazy/PageNotice'
import { scan } from '@/platform/scan'

export const NoMachine = () => (
  <PageNotice
    cause="notFound"
    title="没有找到洗车机"
    detail="请扫描洗车机上的二维码"
    action={{ text: '扫一扫', run: scan }}
  />
)
