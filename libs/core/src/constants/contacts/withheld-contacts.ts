/** Addresses that the back end gives to people whom a firm lets nobody contact. They stand for no real mailbox. */
export const BRAND_PARTNER_EMAIL = 'brand-partner@withheld.invalid';
export const BRAND_PARTNER_CUSTOMER_EMAIL = 'brand-partner-customer@withheld.invalid';
