/** The steps of adding a prospect, in their order. The last two follow a reach-out that was already done. */
export enum AddProspectStep {
  ContactDetails,
  ReachoutScheduler,
  AddNoteTags,
  FollowupScheduler,
  FollowupFinalize,
}
