/*
 * Asks for the broker's address and login; the data can be null.
 */
import { get } from './endpoint'

export interface BrokerLogin {
  host: string
  clientId: string
  username: string
  password: string
}

export const getConnectInfoApi = get<void, BrokerLogin | null>('/ding/mqtt/getConnectInfo')
