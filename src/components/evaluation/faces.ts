import {
  IconMoodEmptyFilled,
  IconMoodHappyFilled,
  IconMoodSad2Filled,
  IconMoodSadFilled,
  IconMoodSmileFilled,
} from '@tabler/icons-react'

/** From the worst to the best. */
export const faces = [
  IconMoodSad2Filled,
  IconMoodSadFilled,
  IconMoodEmptyFilled,
  IconMoodSmileFilled,
  IconMoodHappyFilled,
] as const
