import { withDriver } from '@/models/withDriver'
import { openAddress } from '@/platform/navigation'

/** Opens a page or a web page; a guest comes to the login first. */
export const openForDriver = (target: string) => void withDriver(() => openAddress(target))
