/**
 * Converts between text and UTF-8 bytes; byteToString passes text through unchanged.
 */
export const stringToByte = (text: string) => [...new TextEncoder().encode(text)]

export const byteToString = (bytes: number[] | string) =>
  typeof bytes === 'string' ? bytes : new TextDecoder().decode(Uint8Array.from(bytes))
