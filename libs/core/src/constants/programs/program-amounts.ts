import { ProgramRewardAmounts } from '../../classes/programs/program-config';

export const RISING_STAR_BONUSES: ProgramRewardAmounts = {
  tile_1: { US: 100, CA: 135, AU: 135, JP: 11100 },
  tile_2: { US: 100, CA: 135, AU: 135, JP: 11100 },
  tile_3: { US: 150, CA: 200, AU: 200, JP: 17000 },
  tile_4: { US: 150, CA: 200, AU: 200, JP: 17000 },
};

// What follows is our own estimate: the firm has yet to confirm it.

export const FAST_START_MONTHS = 3;

/** By the name of a tier's default reward. */
export const FAST_START_BONUSES: ProgramRewardAmounts = {
  fast_start_tier_1: { US: 50, CA: 65, AU: 70, JP: 5500 },
  fast_start_tier_2: { US: 125, CA: 165, AU: 175, JP: 14000 },
  fast_start_tier_3: { US: 250, CA: 330, AU: 350, JP: 28000 },
};

/** The charts cut the running total here too, so it lies above the last milestone. */
export const WAYFARER_MAX_MILES = 10000;
