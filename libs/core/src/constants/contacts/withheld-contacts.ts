/** Addresses that the back end gives to people whom a firm lets nobody contact. They stand for no real mailbox. */
export const BRAND_PARTNER_EMAIL = 'brand-partner@withheld.invalid';
export const BRAND_PARTNER_CUSTOMER_EMAIL = 'brand-partner-customer@withheld.invalid';

/** Nobody may contact them: lists show at most how many there are. */
export function isWithheld({ email }: { email?: string | null }): boolean {
  return email === BRAND_PARTNER_EMAIL || email === BRAND_PARTNER_CUSTOMER_EMAIL;
}
