import { Contact } from '@marlo/core/classes/contacts/contact';

/** A link names the id as text; the back office may hold it as a number. */
export function getContactIdByPartnerId(partnerId: string, contacts: readonly Contact[]): Contact['id'] | undefined {
  return contacts.find(({ partner_data }) => {
    const centre = partner_data?.['businessCentre'] as { partnerId?: string | number | null } | undefined;
    return centre?.partnerId?.toString() === partnerId;
  })?.id;
}
