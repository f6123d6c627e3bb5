/*
 * Lists the faces from worst to best; grade 1 takes index 0.
 */
import {
  IconMoodEmptyFilled,
  IconMoodHappyFilled,
  IconMoodSad2Filled,
  IconMoodSadFilled,
  IconMoodSmileFilled,
} from '@tabler/icons-react'

export const faces = [
  IconMoodSad2Filled,
  IconMoodSadFilled,
  IconMoodEmptyFilled,
  IconMoodSmileFilled,
  IconMoodHappyFilled,
] as const
