/*
 * Tags a closed station: "soon" as opening soon, any other kind as paused.
 */
import { Tag } from '../parts/Tag'
import type { Closure } from './closure'

export const ClosureTag = ({ kind }: Pick<Closure, 'kind'>) => (
  <Tag tone="accent">{kind === 'soon' ? '即将开业' : '暂停服务'}</Tag>
)
