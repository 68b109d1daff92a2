/** The area of the app to which a modal belongs; it gives the modal its colour. */
export enum ModalColourTheme {
  AddContact = 'ADD_CONTACT',
  AssignToOrders = 'ASSIGN_TO_ORDERS',
  CustomerCare = 'CUSTOMERCARE',
  CustomLists = 'CUSTOMLISTS',
  Contacts = 'CONTACTS',
  Content = 'CONTENT',
  Default = 'DEFAULT',
  Daily = 'DAILY',
  Notifications = 'NOTIFICATIONS',
  Prospects = 'PROSPECTS',
  RecommendedCarts = 'RECOMMENDED_CARTS',
  RecommendedCartsActivity = 'RECOMMENDED_CARTS_ACTIVITY',
  Task = 'TASK',
  Completed = 'COMPLETED',
  TeamCare = 'TEAM_CARE',
  ChangePassword = 'CHANGE_PASSWORD',
}

const WITHOUT_COLOUR: readonly ModalColourTheme[] = [ModalColourTheme.Default, ModalColourTheme.ChangePassword];

/** The frame's modifier class; none for the plain look. */
export function themeClass(theme: ModalColourTheme): string {
  if (WITHOUT_COLOUR.includes(theme)) {
    return '';
  }
  const name = theme === ModalColourTheme.AddContact ? 'add-contact' : theme.replaceAll('_', '').toLowerCase();
  return `component--${name.replace('recommendedcarts', 'recommendedcart')}`;
}
