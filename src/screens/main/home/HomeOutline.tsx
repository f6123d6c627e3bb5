/*
 * Draws the frame without resources, so its parts show placeholders.
 */
import { HomeFrame } from './HomeFrame'
import { BlankUserCard } from './outlineParts'
import { PositionRow } from './PositionRow'

export const HomeOutline = () => <HomeFrame position={<PositionRow />} user={<BlankUserCard />} />
