/*
 * Turns the flat vehicle list into brands grouped by index letter, each brand carrying its own
 * models.
 */
import { sameId } from '@/api/records'
import type { IVehicleTypeItem } from '@/api/refuelVehicles'

export interface Brand extends IVehicleTypeItem {
  models: IVehicleTypeItem[]
}

export const NO_LETTER = '#'

export function groupBrands(items: IVehicleTypeItem[]) {
  const letters = new Map<string, Brand[]>()
  for (const item of items) {
    if (item.level !== 1) continue
    // Searches the whole list for each brand, so a model may come before its brand.
    const models = items.filter(({ level, parentId }) => level === 2 && sameId(parentId, item.id))
    const letter = item.letter || NO_LETTER
    letters.set(letter, [...(letters.get(letter) ?? []), { ...item, models }])
  }
  // Map keys are distinct, so the comparison needs no case for equal letters. '#' sorts before
  // 'A'.
  return [...letters].sort(([one], [other]) => (one < other ? -1 : 1))
}

export const isOther = ({ name }: IVehicleTypeItem) => name === '其它车型' || name === '其它'
