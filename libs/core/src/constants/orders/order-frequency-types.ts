/** How often a customer orders, as the user estimates it. */
export enum OrderFrequencyType {
  Weekly = 'weekly',
  TwoWeeks = 'two_weeks',
  Monthly = 'monthly',
  TwoMonths = 'two_months',
  ThreeMonths = 'three_months',
  FourMonths = 'four_months',
  SixMonths = 'six_months',
  Annually = 'twelve_months',
}
