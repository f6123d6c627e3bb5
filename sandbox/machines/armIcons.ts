/**
 * Builds round SVG icons from three small shapes, each placed by its centre and joined into a
 * named mark. armIcon sets the mark on a disc whose colours show whether it is active.
 */
const drop = (x: number, y: number, size = 1) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-9C6-1 7 2 7 5A7 7 0 0 1-7 5C-7 2-6-1 0-9Z"/>`
const bubble = (x: number, y: number, radius: number) => `<circle cx="${x}" cy="${y}" r="${radius}"/>`
/**
 * Eight points around the centre, reaching 10 units out before scaling.
 */
const star = (x: number, y: number, size = 1) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-10 3-3 10 0 3 3 0 10-3 3-10 0-3-3Z"/>`

/** Drawn on a field of 60 by 60. */
const marks: Record<string, string> = {
  standard: drop(20, 24, 0.9) + bubble(38, 20, 7) + bubble(45, 32, 4) + drop(31, 42, 0.9),
  deep: star(24, 26, 1.2) + star(43, 17, 0.7) + drop(42, 40, 0.9),
  rinse: drop(18, 22, 0.75) + drop(30, 30) + drop(43, 22, 0.75) + drop(20, 44, 0.6) + drop(42, 44, 0.6),
  foam: bubble(22, 24, 8) + bubble(39, 20, 6) + bubble(34, 38, 9) + bubble(18, 41, 4) + bubble(47, 34, 3),
  water: drop(30, 32, 2),
}

/**
 * An unknown name gives undefined and not an empty icon, so callers must handle that case.
 */
export const armIcon = (name: string, active: boolean) =>
  marks[name] &&
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60"><circle cx="30" cy="30" r="29" fill="${active ? '#ffd84d' : '#dbe8f1'}"/><g fill="${active ? '#fff' : '#5f9fcb'}">${marks[name]}</g></svg>`
