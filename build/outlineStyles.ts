import postcss, { type Rule } from 'postcss'

const classesOf = (selector: string) => [...selector.matchAll(/\.([\w-]+)/g)].map(([, name]) => name)

/** The styles that a page may use: every word in it can be a class, also one that its scripts set. */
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
  // steps that nothing moves by any more are named once
  const kept = sheet.toString()
  sheet.each(node => {
    if (node.type === 'atrule' && node.name === 'keyframes' && kept.split(node.params).length === 2) node.remove()
  })
  return sheet.toString()
}
