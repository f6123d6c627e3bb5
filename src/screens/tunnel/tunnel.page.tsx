/*
 * Shows the tunnel's wash screen with the entry that MachineEntry passes to its child function.
 */
import { MachineEntry } from '@/machine/arrival/MachineEntry'
import { TunnelScreen } from './TunnelScreen'

export default function TunnelWashPage() {
  return <MachineEntry unnamed="站点信息获取异常，请重新扫码！">{entry => <TunnelScreen {...entry} />}</MachineEntry>
}
