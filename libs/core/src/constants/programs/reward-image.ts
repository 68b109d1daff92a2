/** Of a reward that has no picture of its own. */
export const REWARD_IMAGE = '/assets/img/programs/rewards.svg';
