import { failureText, NO_RECORD, wasRefused } from '@/api/answer'
import { gotoHomePage } from '@/models/homePage'
import { newVersion } from '@/platform/newVersion'
import { StateView } from '../parts/StateView'

interface NoOrderProps {
  of?: '订单' | '礼物' | '权益'
  /** The error of the load; undefined when the service answered without a record. */
  failure?: unknown
  retry?: () => void
  /** A machine may be moving, and the service may only refuse an old login, which a new start renews at once. */
  mayReopen?: boolean
  isPart?: boolean
}

const home = { text: '返回首页', run: () => gotoHomePage() }

export const NoOrder = ({ of = '订单', failure, retry, mayReopen, isPart }: NoOrderProps) =>
  failure === undefined || failure === NO_RECORD || wasRefused(failure) ? (
    <StateView
      cause="notFound"
      title={failureText(failure, `没有找到这个${of}`)}
      {...(mayReopen ? { action: newVersion.action, back: home } : { action: home })}
      isPart={isPart}
    />
  ) : (
    <StateView
      cause={{ failure, reload: () => retry?.() }}
      title={`${of}加载失败`}
      detail="网络异常，请重试"
      back={home}
      isPart={isPart}
    />
  )
