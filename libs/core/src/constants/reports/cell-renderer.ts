/** The names under which the report grid knows the cells that are more than text. */
export enum CellRenderer {
  Boolean = 'dataGridBooleanRendererComponent',
  Country = 'dataGridCountryRendererComponent',
  Email = 'dataGridEmailRendererComponent',
  Name = 'dataGridNameRendererComponent',
  OrderAction = 'dataGridOrderActionRendererComponent',
  OrderName = 'dataGridOrderNameRendererComponent',
  Period = 'dataGridPeriodRendererComponent',
  Phone = 'dataGridPhoneRendererComponent',
  Products = 'dataGridProductsRendererComponent',
}

/** What a column tells its renderer. Sources are paths such as "data?.sponsor?.first_name". */
export interface CellRendererParams {
  /** Names the row's sponsor or enroller instead of its own person. */
  nameType?: 'sponsor_name' | 'enroller_name';
  /** The user stands in for a row that names nobody. */
  emptyContactIsUser?: boolean;
  firstNameSource?: string;
  lastNameSource?: string;
  localFirstNameSource?: string;
  localLastNameSource?: string;
  emailSource?: string;
  phoneSource?: string;
  /** The column whose header labels the volume in the order's details. */
  qvName?: string;
  hidePersonalInfo?: boolean;
}
