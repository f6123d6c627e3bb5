/*
 * Hands the opening of an address to withDriver; void drops the result, so callers can't wait for
 * it.
 */
import { withDriver } from '@/models/withDriver'
import { openAddress } from '@/platform/navigation'

export const openForDriver = (target: string) => void withDriver(() => openAddress(target))
