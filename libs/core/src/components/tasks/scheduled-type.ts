/** The choices of the date pad. */
export enum ScheduledType {
  Today = 'TODAY',
  Tomorrow = 'TOMORROW',
  TwoDays = 'TWO_DAYS',
  NextWeek = 'NEXT_WEEK',
  TwoWeeks = 'TWO_WEEKS',
  NextMonth = 'NEXT_MONTH',
  ThreeMonths = 'THREE_MONTHS',
  CustomDate = 'CUSTOM_DATE',
  AlreadyDoneDate = 'ALREADY_DONE_DATE',
  NoDate = 'NO_DATE',
  MaybeLater = 'MAYBE_LATER',
}
