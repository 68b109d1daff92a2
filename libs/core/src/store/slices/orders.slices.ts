import { AssignedOrder, InventoryProducts } from '../../classes/assign-order';
import { SampleProduct, SentSample } from '../../classes/sent-sample';
import { LoadLatestSampleProductsOrAll } from '../actions/sample-products.actions';
import { LoadLatestSentSamplesOrAll } from '../actions/sent-samples.actions';
import { AssignedOrderEffects } from '../effects/assigned-order.effects';
import { InventoryProductsEffects } from '../effects/inventory-products.effects';
import { SampleProductsEffect } from '../effects/sample-products.effects';
import { SentSamplesEffect } from '../effects/sent-samples.effects';
import { assignedOrderAdapter, assignedOrderReducer } from '../reducers/assigned-order.reducer';
import { inventoryProductsAdapter, inventoryProductsReducer } from '../reducers/inventory-products.reducer';
import { sampleProductsAdapter, sampleProductsReducer } from '../reducers/sample-products.reducer';
import { sentSamplesAdapter, sentSamplesReducer } from '../reducers/sent-samples.reducer';
import { Slice, storedRecords } from './slice';

export const ordersSlices: readonly Slice[] = [
  {
    key: 'sampleProducts',
    reducer: sampleProductsReducer,
    stored: storedRecords(SampleProduct, sampleProductsAdapter),
    effects: [SampleProductsEffect],
    loads: { latest: () => [new LoadLatestSampleProductsOrAll()] },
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
