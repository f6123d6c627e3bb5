/*
 * Derives places and street names from the numbers of a grid cell instead of storing them. Because
 * `chance` repeats its results, a search and a drawn tile agree on what stands where. `findPlaces`
 * turns a point into its cell, collects the places of the cells around it and keeps those that
 * match the keyword.
 */
import { cornerAt, MAIN, type Point, pointAt } from './streets'

export interface Place extends Point {
  id: string
  name: string
  address: string
  kind: 'park' | 'pond' | 'sight'
}

const fronts =
  '云栖 望江 临平 清波 翠苑 文澜 滨和 嘉绿 湖畔 星桥 竹影 银杏 枫林 长虹 瑞祥 明珠 玉泉 东溪 晨光 海棠'.split(' ')
const sights = '广场 花园 医院 中学 商城 体育馆 图书馆 科技园 美术馆 小区 酒店 剧院'.split(' ')
const roads =
  '解放 和平 新华 文化 建国 中山 人民 学院 青年 凤凰 紫荆 江晖 创业 迎宾 春晓 丰庆 金桥 朝阳 安吉 天目'.split(' ')

/** Looks random, but is always the same for the same numbers. */
export const chance = (one: number, other: number, salt = 0) => {
  // Subtracting the floor keeps the result from 0 up to 1 for negative values too: -2.3 gives 0.7.
  // Another `salt` gives the same cell a separate value.
  const value = Math.sin(one * 127.1 + other * 311.7 + salt * 74.7) * 43758.5453
  return value - Math.floor(value)
}

const pick = (list: string[], one: number, other: number, salt: number) =>
  list[Math.floor(chance(one, other, salt) * list.length)]

/**
 * The second remainder keeps negative indices in range: for 'across', -1 gives -7, then 13, hence
 * 迎宾路. As 7 and the 20 names share no factor, twenty neighbouring streets all differ.
 */
export const streetName = (axis: 'across' | 'up', index: number) =>
  `${roads[(((index * 7 + (axis === 'up' ? 11 : 0)) % roads.length) + roads.length) % roads.length]}${axis === 'across' ? '路' : '大道'}`

export const districtName = (column: number, row: number) => `${pick(fronts, column, row, 9)}新区`

export function placesIn(column: number, row: number): Place[] {
  const at = (across: number, up: number) =>
    pointAt({ across: (column + across) * MAIN.across, up: (row + up) * MAIN.up })
  // `slot` is part of the id and also the salt for the name, so it must be unique within a cell.
  // House numbers run from 1 to 800.
  const place = (slot: number, kind: Place['kind'], end: string, across: number, up: number): Place => ({
    id: `P${column}_${row}_${slot}`,
    name: pick(fronts, column, row, slot) + end,
    address: `${streetName('up', row)} ${Math.floor(chance(column, row, slot + 20) * 800) + 1} 号`,
    kind,
    ...at(across, up),
  })
  // One value decides both: above 0.35 a park, below 0.12 a pond, in between neither. The two can
  // share a spot because they never occur together.
  const green = chance(column, row) > 0.35 ? [place(1, 'park', '公园', 0.375, 0.625)] : []
  const pond = chance(column, row) < 0.12 ? [place(2, 'pond', '湖', 0.375, 0.625)] : []
  return [
    ...green,
    ...pond,
    place(3, 'sight', pick(sights, column, row, 31), 0.7, 0.3),
    place(4, 'sight', pick(sights, column, row, 32), 0.8, 0.82),
    place(5, 'sight', pick(sights, column, row, 33), 0.18, 0.2),
  ]
}

const cellAt = (point: Point) => {
  const { across, up } = cornerAt(point)
  return { column: Math.floor(across / MAIN.across), row: Math.floor(up / MAIN.up) }
}

const REACH = 12

/**
 * Searches 25 by 25 cells, row by row: index 26 is column 1 and row 1 of that square. The result
 * isn't ordered by distance.
 */
export function findPlaces(keyword: string, around: Point) {
  const { column, row } = cellAt(around)
  const near = Array.from({ length: (REACH * 2 + 1) ** 2 }, (_, index) =>
    placesIn(column - REACH + (index % (REACH * 2 + 1)), row - REACH + Math.floor(index / (REACH * 2 + 1))),
  )
  return near.flat().filter(({ name, address }) => name.includes(keyword) || address.includes(keyword))
}
