import type { MessageCategory } from '@/api/messageCentre'

/** The kinds of messages in use, in the operator's order. */
export const activeCategories = (categories: MessageCategory[]) =>
  categories.filter(({ status }) => status).sort(({ sortOrder: one = 0 }, { sortOrder: other = 0 }) => one - other)
