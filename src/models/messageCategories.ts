import type { MessageCategory } from '@/api/messageCentre'

/** The kinds of messages in use, in the operator's order. */
export const activeCategories = (categories: MessageCategory[]) =>
  categories.filter(({ status }) => Number(status) === 1).sort((one, other) => one.sortOrder - other.sortOrder)
