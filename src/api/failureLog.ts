const PRIVATE = /mobile|phone|uuid|unionid|openid|third_?(sign|id)|token|jsessionid|^(code|smsCode|msgCode|imageCode)$/i

/** What analytics learns of a failed request: nothing that identifies the driver or opens a session. */
export const failureLog = (url: string, data: object, err: object, headerJson: Record<string, string>) =>
  JSON.stringify({ url: url.split('?')[0], data, err, headerJson }, (key, value) =>
    PRIVATE.test(key) ? undefined : value,
  )
