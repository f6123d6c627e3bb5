import { failureText, messageOf, NO_RECORD, wasRefused } from '@/api/answer'
import { gotoHomePage } from '@/models/homePage'
import { StateView } from '../parts/StateView'

interface NoOrderProps {
  /** What there is no sight of. */
  of?: '订单' | '礼物' | '权益'
  /** What the load failed with; nothing where the service answered without a record. */
  failure?: unknown
  /** Not needed for what was refused. */
  retry?: () => void
  isPart?: boolean
}

const home = { text: '返回首页', run: () => gotoHomePage() }

/** Stands in for an order that can't be shown. What the service refuses, it refuses again: that leads home. */
export const NoOrder = ({ of = '订单', failure, retry, isPart }: NoOrderProps) =>
  failure === undefined || failure === NO_RECORD || wasRefused(failure) ? (
    <StateView
      cause="notFound"
      title={(wasRefused(failure) && messageOf(failure)) || `没有找到这个${of}`}
      action={home}
      isPart={isPart}
    />
  ) : (
    <StateView
      cause="offline"
      title={`${of}加载失败`}
      detail={failureText(failure)}
      retry={retry}
      back={home}
      isPart={isPart}
    />
  )
