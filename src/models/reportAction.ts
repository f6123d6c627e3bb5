import { reportEvent } from './reportEvent'

/** Tells analytics what the driver did ("show", "click", "close", …) and with what. */
export const reportAction = (name: string, vdl_type: string, additional: object, more = {}) =>
  reportEvent(name, { vdl_type, additional: JSON.stringify(additional), ...more })
