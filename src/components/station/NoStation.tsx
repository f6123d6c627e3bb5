import { failureText, wasRefused } from '@/api/answer'
import { pages } from '@/constants/pages'
import { redirectTo } from '@/platform/navigation'
import { StateView } from '../parts/StateView'

interface NoStationProps {
  /** The error of the load; undefined when no station was asked for or none was found. */
  failure?: unknown
  retry: () => void
  isPart?: boolean
}

const others = { text: '查看附近站点', run: () => redirectTo(pages.stations.queues()) }

export const NoStation = ({ failure, retry, isPart }: NoStationProps) =>
  failure === undefined || wasRefused(failure) ? (
    <StateView cause="notFound" title={failureText(failure, '没有找到这个站点')} action={others} isPart={isPart} />
  ) : (
    <StateView cause={{ failure, reload: retry }} title="获取门店信息失败" detail="网络异常，请重试" isPart={isPart} />
  )
