import postcss, { type Rule } from 'postcss'

const classesOf = (selector: string) => [...selector.matchAll(/\.([\w-]+)/g)].map(([, name]) => name)

/** Every word of the page counts as a class, because its scripts may set one later. */
export function stylesFor(page: string, styles: string) {
  const used = new Set(page.match(/[\w-]+/g))
  const applies = ({ selectors }: Rule) => selectors.some(one => classesOf(one).every(name => used.has(name)))
  const sheet = postcss.parse(styles)
  sheet.walkRules(rule => {
    const isStep = rule.parent?.type === 'atrule' && 'name' in rule.parent && rule.parent.name === 'keyframes'
    if (!isStep && !applies(rule)) rule.remove()
  })
  sheet.walkAtRules(rule => {
    if (rule.nodes?.length === 0) rule.remove()
  })
  // a keyframe animation that no remaining rule uses stands only once in the sheet
  const kept = sheet.toString()
  sheet.each(node => {
    if (node.type === 'atrule' && node.name === 'keyframes' && kept.split(node.params).length === 2) node.remove()
  })
  return sheet.toString()
}
