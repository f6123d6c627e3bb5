const namesOf = (sent: object) => [...(sent instanceof FormData ? sent.keys() : Object.keys(sent))]

/** Only the names of the fields: the log must not contain what the driver has sent. */
export const failureLog = (url: string, data: object, err: object, headers: Record<string, string>) =>
  JSON.stringify({ url: url.split('?')[0], data: namesOf(data), err, headerJson: namesOf(headers) })
