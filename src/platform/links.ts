/** Opens an address outside the app: a web page in a tab of its own, anything else in the phone's app for it. */
export function openLink(address: string) {
  const tab = /^https?:/i.test(address) ? open(address, '_blank') : null
  if (tab) tab.opener = null
  else location.assign(address)
}
