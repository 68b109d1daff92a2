/** The back office's words for the kind of an order, compared without case and outer blanks. */
export enum OrderTypeNames {
  Order = 'order',
  /**
   * Counts as a plan in the table below, whereas "pc auto-ship" and "consultant auto-ship" do not;
   * there it is their templates that carry the flag.
   */
  Autoship = 'autoship',
  Retail = 'retail',
  PC = 'pc',
  Consultant = 'consultant',
  POS = 'pos',
  /**
   * Blanks and hyphens count in the comparison: this one has "drop-ship", the mobile app's type
   * has "dropship", and "returnorder" is a single word. Evening out the spelling would stop the
   * values from matching.
   */
  POSDropShip = 'pos drop-ship',
  PCAutoShip = 'pc auto-ship',
  PCAutoShipTemplate = 'pc auto-ship template',
  ConsultantAutoShip = 'consultant auto-ship',
  ConsultantAutoShipTemplate = 'consultant auto-ship template',
  Override = 'override',
  CrestAutoShip = 'crest auto-ship',
  CrestTemplate = 'crest template',
  VirtualDropShip = 'virtual drop-ship',
  ReturnOrder = 'returnorder',
  ConventionOrder = 'convention order',
  MobileAppDropShip = 'mobile app dropship',
}

/**
 * Joins the back office's word to the text shown for it and marks the plans. Since autoshipType
 * can only be true or absent, a missing flag means an ordinary order.
 */
export interface OrderType {
  name: OrderTypeNames;
  /**
   * Not unique: "pc auto-ship" and "pc auto-ship template" both lead to order.type.pc_auto_ship.
   * Code that has to tell a plan from an order must look at autoshipType or the name, not at the
   * label.
   */
  translationKey: string;
  /** The order is the plan for later ones, not one that was sent. */
  autoshipType?: true;
}

/** A template is called like the orders that come from it. */
export const OrderTypes: readonly OrderType[] = [
  { name: OrderTypeNames.Order, translationKey: 'order.type.order' },
  { name: OrderTypeNames.Autoship, translationKey: 'order.type.autoship', autoshipType: true },
  { name: OrderTypeNames.Retail, translationKey: 'order.type.retail' },
  { name: OrderTypeNames.PC, translationKey: 'order.type.pc' },
  { name: OrderTypeNames.Consultant, translationKey: 'order.type.consultant' },
  { name: OrderTypeNames.POS, translationKey: 'order.type.pos' },
  { name: OrderTypeNames.POSDropShip, translationKey: 'order.type.pos_drop_ship' },
  { name: OrderTypeNames.PCAutoShip, translationKey: 'order.type.pc_auto_ship' },
  { name: OrderTypeNames.PCAutoShipTemplate, translationKey: 'order.type.pc_auto_ship', autoshipType: true },
  { name: OrderTypeNames.ConsultantAutoShip, translationKey: 'order.type.consultant_auto_ship' },
  {
    name: OrderTypeNames.ConsultantAutoShipTemplate,
    translationKey: 'order.type.consultant_auto_ship',
    autoshipType: true,
  },
  { name: OrderTypeNames.Override, translationKey: 'order.type.override' },
  { name: OrderTypeNames.CrestAutoShip, translationKey: 'order.type.crest_auto_ship' },
  { name: OrderTypeNames.CrestTemplate, translationKey: 'order.type.crest_auto_ship', autoshipType: true },
  { name: OrderTypeNames.VirtualDropShip, translationKey: 'order.type.virtual_drop_ship' },
  { name: OrderTypeNames.ReturnOrder, translationKey: 'order.type.return_order' },
  { name: OrderTypeNames.ConventionOrder, translationKey: 'order.type.convention_order' },
  { name: OrderTypeNames.MobileAppDropShip, translationKey: 'order.type.mobile_app_drop_ship' },
];
