/*
 * Flattens a table of brands into one list in which each level 1 brand row comes right before its
 * level 2 models, which point back to it through parentId.
 */
import type { SentVehicleType } from '../../src/api/refuelVehicles'

const brands: [letter: string, name: string, models: string[]][] = [
  ['#', '其它车型', ['其它车型']],
  ['A', '奥迪', ['A4L', 'A6L', 'Q3', 'Q5L']],
  ['B', '宝马', ['3系', '5系', 'X1', 'X3']],
  ['B', '奔驰', ['C级', 'E级', 'GLC']],
  ['B', '本田', ['CR-V', '雅阁', '思域', '飞度']],
  ['B', '别克', ['GL8', '君威', '昂科威']],
  ['C', '长安', ['CS75 PLUS', '逸动']],
  ['D', '大众', ['朗逸', '途观L', '帕萨特', '高尔夫', '桑塔纳']],
  ['F', '丰田', ['凯美瑞', '卡罗拉', 'RAV4荣放', '汉兰达']],
  ['H', '哈弗', ['H6', '大狗']],
  ['J', '吉利', ['星越L', '帝豪', '博越']],
  ['M', '马自达', ['CX-5', '昂克赛拉']],
  ['Q', '奇瑞', ['瑞虎8', '艾瑞泽8']],
  ['R', '日产', ['轩逸', '天籁', '奇骏']],
  ['W', '沃尔沃', ['XC60', 'S60']],
  ['X', '现代', []],
]

export const carModels: SentVehicleType[] = brands.flatMap(([letter, name, models], place) => {
  // Counted from 0, place 7 is 大众. Its id 11 gives the models 1101, 1102 and so on, and 1101 is
  // the 朗逸 with which openLane starts.
  const id = place === 7 ? 11 : 100 + place
  // parentId is text while id is a number, so the two must be compared through String.
  return [
    { id, name, level: 1, letter },
    ...models.map((model, index) => ({ id: id * 100 + index + 1, name: model, level: 2, parentId: String(id) })),
  ]
})

export const unfit = ['GL8']
