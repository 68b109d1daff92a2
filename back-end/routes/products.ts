import type { BackEnd } from '../app.ts';
import { addCollectionRoutes } from '../collection-routes.ts';

const PRODUCTS = [
  { id: 'product-1', sku: 'DGS-30', name: 'Daily Glow Serum', category: 'Skin care', price: 48 },
  { id: 'product-2', sku: 'MGR-15', name: 'Morning Greens', category: 'Nutrition', price: 39 },
  { id: 'product-3', sku: 'NRC-50', name: 'Night Repair Cream', category: 'Skin care', price: 56 },
  { id: 'product-4', sku: 'TRV-04', name: 'Travel Set', category: 'Gifts', price: 32 },
];

/** A firm's catalogue, and the orders that users without a back office write down. */
export function addRoutes(backEnd: BackEnd): void {
  backEnd.app.get('/api/v1/:mlm_id/products', async () => PRODUCTS);
  addCollectionRoutes(backEnd, 'user-orders', account => account.collection('user-orders'));
  addCollectionRoutes(backEnd, 'user-products', account => account.collection('user-products'));
}
