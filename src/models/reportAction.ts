/*
 * Reports an event with `additional` as JSON text; fields in `more` take precedence.
 */
import { reportEvent } from './reportEvent'

export const reportAction = (name: string, vdl_type: string, additional: object, more = {}) =>
  reportEvent(name, { vdl_type, additional: JSON.stringify(additional), ...more })
