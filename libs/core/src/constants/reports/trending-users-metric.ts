/** Whose weekly figures a performance graph shows. */
export enum TrendingUsersMetric {
  /** The person's own. */
  PPI = 'ppi',
  /** Those of the personally enrolled team; their fields begin with `pet_`. */
  PET_PPI = 'pet_ppi',
  /** Those of the whole team; their fields begin with `full_team_`. */
  FULL_TEAM_PPI = 'full_team_ppi',
}
