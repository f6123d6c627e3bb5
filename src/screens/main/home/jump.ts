/*
 * Opens http and https addresses as web pages and passes others to `openTarget`.
 */
import { openTarget } from '@/models/openTarget'
import { navigateToWeb } from '@/platform/navigation'

export type Jump = (address?: string, web?: { title?: string }) => void

export const jump: Jump = (address = '', web) =>
  /^https?:\/\//.test(address) ? navigateToWeb(address, web) : openTarget(address)
