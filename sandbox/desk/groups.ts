/** A panel that isn't named here is in the last group. */
const groups: Record<string, string[]> = {
  洗车机: ['machines', 'runningWashes', 'gantryLinks', 'accidents'],
  自助与加油: ['bays', 'fuel', 'bayTokens'],
  订单与支付: ['payments', 'pointOrders', 'gifts', 'invoices', 'partnerPoints'],
  会员与优惠: [
    'members',
    'mall',
    'campaign',
    'lottery',
    'invites',
    'clubBanners',
    'clubLinks',
    'merchant',
    'redemptions',
    'storePartner',
  ],
  站点与地图: ['stations', 'map', 'stationLinks'],
  用户与消息: ['codes', 'users', 'wechat', 'sessions', 'messages', 'feedback', 'survey', 'forms', 'partnerUsers'],
  系统与记录: ['calls', 'versions', 'bucket', 'broker', 'push', 'track', 'analytics'],
}

/**
 * In the order written above, which counts: the desk opens with the first group and the last one
 * catches the unnamed panels.
 */
export const groupNames = Object.keys(groups)

const placeOf = (panel: string) => {
  // When no group lists the panel, both defaults apply: the last group and an empty list.
  const [group = groupNames.at(-1), panels = []] = Object.entries(groups).find(one => one[1].includes(panel)) ?? []
  // An unnamed panel gets place -1 and so stands before 'calls', which has 0.
  return { group, place: panels.indexOf(panel) }
}

/**
 * Keeps the panels of the wanted group in the order of its list; unnamed ones stay in the order
 * given. An unknown group gives an empty list.
 */
export const panelsOf = (wanted: string, panels: string[]) =>
  panels
    .map(name => ({ name, ...placeOf(name) }))
    .filter(({ group }) => group === wanted)
    .sort((one, other) => one.place - other.place)
    .map(({ name }) => name)
