import { failureText, NO_RECORD, wasRefused } from '@/api/answer'
import { gotoHomePage } from '@/models/homePage'
import { StateView } from '../parts/StateView'

interface NoOrderProps {
  of?: '订单' | '礼物' | '权益'
  /** The error of the load; undefined when the service answered without a record. */
  failure?: unknown
  retry?: () => void
  isPart?: boolean
}

const home = { text: '返回首页', run: () => gotoHomePage() }

export const NoOrder = ({ of = '订单', failure, retry, isPart }: NoOrderProps) =>
  failure === undefined || failure === NO_RECORD || wasRefused(failure) ? (
    <StateView cause="notFound" title={failureText(failure, `没有找到这个${of}`)} action={home} isPart={isPart} />
  ) : (
    <StateView
      cause={{ failure, reload: () => retry?.() }}
      title={`${of}加载失败`}
      detail="网络异常，请重试"
      back={home}
      isPart={isPart}
    />
  )
