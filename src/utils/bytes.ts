/** The UTF-8 bytes of a text, for a device that takes them one by one. */
export const stringToByte = (text: string) => [...new TextEncoder().encode(text)]

/** A text given instead of its bytes comes back as it is. */
export const byteToString = (bytes: number[] | string) =>
  typeof bytes === 'string' ? bytes : new TextDecoder().decode(Uint8Array.from(bytes))
