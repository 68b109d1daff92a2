/** How a member stands towards the EC title in this period; in the order of the legend. */
export enum FPLTypes {
  MetEC = 'met_ec',
  MetSVNotPSQVGrace = 'met_sv_not_psqv_grace',
  NotSVNotPSQVNoGrace = 'not_sv_not_psqv_no_grace',
  NotSVMetEPSQVGrace = 'not_sv_met_epsqv_grace',
  NotMetEC = 'not_met_ec',
}
