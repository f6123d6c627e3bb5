/*
 * Defines the service screen's dialogs and the rules for which one is open. At most one kind is
 * open at a time; a change of the robot's work status can open, keep or close it.
 */
import { useEffect, useState } from 'react'
import { ModalCard } from '@/components/dialog/ModalCard'
import { ArmWork } from '@/constants/machine'
import closeDoors from './closeDoors.svg'
import vacuumSafety from './vacuumSafety.svg'

const cards = {
  openDevice: {
    title: '机器人即将喷水，请关闭门窗，离开当前区域',
    img: closeDoors,
    imgHeight: 146,
    btnText: '好的',
    cancel: true,
  },
  closeOrder: { title: '结束后工具不可用，是否确认结束', btnText: '确认', cancel: true },
  // offers customer service, because the robot may still be moving and its pause button is gone
  errorDevice: { title: '设备不可用，其他工具正常使用', btnText: '联系客服', cancel: true, cancelText: '好的' },
  openDust: { title: '吸尘器将开启，请注意安全', img: vacuumSafety, imgHeight: 146, btnText: '好的', cancel: true },
}

export type ServiceDialogKind = keyof typeof cards

/**
 * The checks run in order of rank. Ending the order is never interrupted, then an unusable robot
 * forces its notice. That notice goes once the robot is usable again, and the start question goes
 * once the robot is no longer ready. The vacuum question survives other changes.
 */
export function dialogAfter(workStatus?: string, open?: ServiceDialogKind): ServiceDialogKind | undefined {
  if (open === 'closeOrder') return open
  if (workStatus === ArmWork.unusable) return 'errorDevice'
  return open === 'errorDevice' || (open === 'openDevice' && workStatus !== ArmWork.ready) ? undefined : open
}

export function useServiceDialog(workStatus?: string) {
  const [kind, open] = useState<ServiceDialogKind>()
  // Runs on a change of status only, so a notice the driver has closed stays closed while the
  // status remains the same.
  useEffect(() => open(current => dialogAfter(workStatus, current)), [workStatus])
  return { kind, open, close: () => open(undefined) }
}

interface ServiceDialogProps {
  kind?: ServiceDialogKind
  onConfirm: (kind: ServiceDialogKind) => void
  onClose: () => void
}

export const ServiceDialog = ({ kind, onConfirm, onClose }: ServiceDialogProps) =>
  kind && <ModalCard key={kind} show {...cards[kind]} confirmFn={() => onConfirm(kind)} hideFn={onClose} />
