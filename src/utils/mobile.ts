/**
 * Accepts exactly eleven digits starting with 1, without spaces or country code.
 */
export const isMobile = (text: string) => /^1[0-9]{10}$/.test(text)
