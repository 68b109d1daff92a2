/** Where a contact search takes its contacts from. */
export enum ContactSearchMode {
  Standard = 'standard',
  TeamCare = 'team_care',
  CustomerCare = 'customer_care',
  Prospecting = 'prospecting',
}
