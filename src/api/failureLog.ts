const PRIVATE =
  /mobile|phone|uuid|unionid|openid|third_?(sign|id)|token|jsessionid|pwd|password|^(code|smsCode|msgCode|imageCode)$/i

/** What analytics learns of a failed request: nothing that identifies the driver or opens a session. */
export const failureLog = (url: string, data: object, err: object, headerJson: Record<string, string>) =>
  JSON.stringify({ url, data, err, headerJson }, (key, value) => {
    if (PRIVATE.test(key)) return undefined
    // the query of an address may hold the same again
    return key === 'url' ? String(value).split('?')[0] : value
  })
