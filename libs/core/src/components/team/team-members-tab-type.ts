export enum TeamMembersTabType {
  /** Those who use the app. */
  Team = 'team',
  /** Those who can still be invited to it. */
  Invite = 'invite',
}
