/*
 * Shows the station's name and address. Each has a placeholder while it is null or undefined, but
 * an empty text is shown as it is.
 */
import { IconMapPin } from '@tabler/icons-react'
import type { MachineStation } from '@/api/machineInfo'
import { Card } from '@/components/parts/Card'
import { Skeleton } from '@/components/skeleton/Skeleton'
import styles from './confirm.module.css'

export const StationCard = ({ station }: { station?: MachineStation }) => (
  <Card className={styles.station}>
    <h2>{station?.name ?? <Skeleton width={150} height={22} />}</h2>
    <p>
      <IconMapPin stroke={1.8} aria-hidden />
      {station?.address ?? <Skeleton width={210} />}
    </p>
  </Card>
)
