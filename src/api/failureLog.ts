const namesOf = (sent: object) => [...(sent instanceof FormData ? sent.keys() : Object.keys(sent))]

/** What analytics learns of a failed request: which fields were sent, never what they held. */
export const failureLog = (url: string, data: object, err: object, headers: Record<string, string>) =>
  JSON.stringify({ url: url.split('?')[0], data: namesOf(data), err, headerJson: namesOf(headers) })
