/**
 * Gives a style with the address as background, or no image without an address. JSON.stringify
 * quotes and escapes it, so a bracket or quote in the address can't end url() early.
 */
export const pictured = (address?: string) => ({ backgroundImage: address && `url(${JSON.stringify(address)})` })
