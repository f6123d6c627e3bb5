import { HomeFrame } from './HomeFrame'
import { BlankUserCard } from './outlineParts'
import { PositionRow } from './PositionRow'

/** The home tab before anything is known. */
export const HomeOutline = () => <HomeFrame position={<PositionRow />} user={<BlankUserCard />} />
