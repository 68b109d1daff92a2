/*
 * Declares the slices for products, orders and samples: those of the partner, those of the user,
 * the sample products with the samples sent, and the inventory with its assigned orders. Each
 * entry has a reducer, stored records with their class and adapter, and effects, and it joins the
 * store through the list in `late-slices.ts`. What differs is the loading: some have a refresh,
 * some also a load for a new firm, and the last two have none here.
 */
import { AssignedOrder, InventoryProducts } from '../../classes/orders/assign-order';
import { PartnerProduct } from '../../classes/orders/partner-product';
import { SampleProduct, SentSample } from '../../classes/contacts/sent-sample';
import { UserOrder, UserProduct } from '../../classes/orders/user-order';
import { LoadAllPartnerProducts, LoadLatestPartnerProductsOrAll } from '../actions/partner-products.actions';
import { LoadAllSampleProducts, LoadLatestSampleProductsOrAll } from '../actions/sample-products.actions';
import { LoadLatestSentSamplesOrAll } from '../actions/sent-samples.actions';
import { LoadLatestUserOrdersOrAll } from '../actions/user-orders.actions';
import { LoadAllUserProducts } from '../actions/user-products.actions';
import { AssignedOrderEffects } from '../effects/assigned-order.effects';
import { InventoryProductsEffects } from '../effects/inventory-products.effects';
import { PartnerProductsEffect } from '../effects/partner-products.effects';
import { SampleProductsEffect } from '../effects/sample-products.effects';
import { SentSamplesEffect } from '../effects/sent-samples.effects';
import { UserOrdersEffects } from '../effects/user-orders.effects';
import { UserProductsEffects } from '../effects/user-products.effects';
import { assignedOrderAdapter, assignedOrderReducer } from '../reducers/assigned-order.reducer';
import { inventoryProductsAdapter, inventoryProductsReducer } from '../reducers/inventory-products.reducer';
import { partnerProductAdapter, partnerProductsReducer } from '../reducers/partner-products.reducer';
import { sampleProductsAdapter, sampleProductsReducer } from '../reducers/sample-products.reducer';
import { sentSamplesAdapter, sentSamplesReducer } from '../reducers/sent-samples.reducer';
import { userOrdersAdapter, userOrdersReducer } from '../reducers/user-orders.reducer';
import { userProductsAdapter, userProductsReducer } from '../reducers/user-products.reducer';
import { Slice, storedRecords } from './slice';

/**
 * The two product catalogues, `partnerProducts` and `sampleProducts`, have a `newFirm` load that
 * asks for everything, where their `latest` may fetch only what is new. The user's orders and the
 * sent samples have just the `latest` action. `userProducts` uses `LoadAllUserProducts` even for
 * `latest`, so its refresh is always a full one. Loads are functions rather than ready actions, so
 * each call makes a new action. Giving `inventoryProducts` or `assignedOrder` a load here would
 * come on top of the requests that the home page makes for them.
 */
export const ordersSlices: readonly Slice[] = [
  {
    key: 'partnerProducts',
    reducer: partnerProductsReducer,
    stored: storedRecords(PartnerProduct, partnerProductAdapter),
    effects: [PartnerProductsEffect],
    loads: { latest: () => [new LoadLatestPartnerProductsOrAll()], newFirm: () => [new LoadAllPartnerProducts()] },
  },
  {
    key: 'userOrders',
    reducer: userOrdersReducer,
    stored: storedRecords(UserOrder, userOrdersAdapter),
    effects: [UserOrdersEffects],
    loads: { latest: () => [new LoadLatestUserOrdersOrAll()] },
  },
  {
    key: 'userProducts',
    reducer: userProductsReducer,
    stored: storedRecords(UserProduct, userProductsAdapter),
    effects: [UserProductsEffects],
    loads: { latest: () => [new LoadAllUserProducts()] },
  },
  {
    key: 'sampleProducts',
    reducer: sampleProductsReducer,
    stored: storedRecords(SampleProduct, sampleProductsAdapter),
    effects: [SampleProductsEffect],
    loads: { latest: () => [new LoadLatestSampleProductsOrAll()], newFirm: () => [new LoadAllSampleProducts()] },
  },
  {
    key: 'sentSamples',
    reducer: sentSamplesReducer,
    stored: storedRecords(SentSample, sentSamplesAdapter),
    effects: [SentSamplesEffect],
    loads: { latest: () => [new LoadLatestSentSamplesOrAll()] },
  },
  // the home page asks for these two itself, more often than for the rest
  {
    key: 'inventoryProducts',
    reducer: inventoryProductsReducer,
    stored: storedRecords(InventoryProducts, inventoryProductsAdapter),
    effects: [InventoryProductsEffects],
  },
  {
    key: 'assignedOrder',
    reducer: assignedOrderReducer,
    stored: storedRecords(AssignedOrder, assignedOrderAdapter),
    effects: [AssignedOrderEffects],
  },
];
