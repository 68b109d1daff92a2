import { AssignedOrder, InventoryProducts } from '../../classes/orders/assign-order';
import { Contact } from '../../classes/contacts/contact';

/** What one contact has got of a product. */
export interface AssignedContactInfo {
  contact_id: string;
  /** Units, not money. */
  total: number;
  assignedOrderIds: string[];
  /** As stored at the moment of reading; none for a contact that is gone. */
  readonly contact?: Contact;
}

/** All that has been assigned of one product. */
export interface InventoryContactInfo {
  /** None for a product that has left the stock. */
  inventoryProduct?: InventoryProducts;
  contactInfo: AssignedContactInfo[];
  totalAssignedCount: number;
}

/** The contacts' shares by the catalogue's id of the product. Both come in the order of their first lines. */
export function makeProductIdToContactInfoMap(
  lines: readonly AssignedOrder[],
  contactOf: (id: string) => Contact | undefined,
): Map<string, AssignedContactInfo[]> {
  const products = new Map<string, Map<string, AssignedContactInfo>>();
  for (const { id, assign_order_product_id, contact_id, quantity } of lines) {
    const shares = products.get(assign_order_product_id) ?? new Map<string, AssignedContactInfo>();
    // the back end gives ids as numbers or as text
    const share = shares.get(String(contact_id)) ?? {
      contact_id,
      total: 0,
      assignedOrderIds: [],
      get contact() {
        return contactOf(contact_id);
      },
    };
    share.total += Number(quantity);
    share.assignedOrderIds.push(id);
    products.set(assign_order_product_id, shares.set(String(contact_id), share));
  }
  return new Map([...products].map(([productId, shares]) => [productId, [...shares.values()]]));
}
