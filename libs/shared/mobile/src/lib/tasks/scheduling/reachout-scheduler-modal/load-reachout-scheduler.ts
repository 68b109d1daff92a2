export const loadReachoutScheduler = () =>
  import('./reachout-scheduler-modal.component').then(m => m.ReachoutSchedulerModalComponent);
