/*
 * Keeps categories with a truthy status, in ascending `sortOrder`; a missing order counts as 0.
 * The filter's new array leaves the caller's unsorted.
 */
import type { MessageCategory } from '@/api/messageCentre'

export const activeCategories = (categories: MessageCategory[]) =>
  categories.filter(({ status }) => status).sort(({ sortOrder: one = 0 }, { sortOrder: other = 0 }) => one - other)
