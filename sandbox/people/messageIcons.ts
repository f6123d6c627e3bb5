/**
 * Draws round message icons as SVG text, from a ground colour and a line path looked up by name.
 */
const shapes: Record<string, [ground: string, shape: string]> = {
  wash: ['#3a9ae0', 'M9 24v-6l3-7h16l3 7v6H9Zm3 0v3m16-3v3M9 18h22'],
  offer: ['#f0702d', 'M8 14h24v4a2.500 2.500 0 0 0 0 5v4H8v-4a2.500 2.500 0 0 0 0-5Zm15 0v13'],
  member: ['#8a6bd1', 'M9 13l5 5 6-8 6 8 5-5-2.500 15h-17Z'],
  system: ['#8a949c', 'M20 10v12m0 5v1'],
}

export function messageIcon(name: string) {
  // An unknown name leaves ground undefined, which is returned in place of a picture; the icon
  // route turns it into a 404.
  const [ground, shape] = shapes[name] ?? []
  return (
    ground &&
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><circle cx="20" cy="20" r="20" fill="${ground}"/><path d="${shape}" fill="none" stroke="#fff" stroke-width="2.2" stroke-linejoin="round" stroke-linecap="round"/></svg>`
  )
}
