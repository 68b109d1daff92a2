import { analyticsMetaReducer } from '../analytics/analytics-meta-reducer';
import { businessSlices } from './business.slices';
import { campaignsSlices } from './campaigns.slices';
import { cartsSlices } from './carts.slices';
import { contactsSlices } from './contacts.slices';
import { contentSlices } from './content.slices';
import { daySlices } from './day.slices';
import { notificationsSlices } from './notifications.slices';
import { onboardingSlices } from './onboarding.slices';
import { ordersSlices } from './orders.slices';
import { programsSlices } from './programs.slices';
import { reportsSlices } from './reports.slices';
import { settingsSlices } from './settings.slices';
import { Slice } from './slice';

/** The slices that come after the first screen, by subject. Only `marlo-store.ts` imports this file, on demand. */
export const lateSlices: readonly Slice[] = [
  // holds no state: it only has to see every action
  { key: 'analytics', reducer: analyticsMetaReducer(() => null) },
  ...daySlices,
  ...businessSlices,
  ...campaignsSlices,
  ...cartsSlices,
  ...contactsSlices,
  ...contentSlices,
  ...notificationsSlices,
  ...onboardingSlices,
  ...ordersSlices,
  ...programsSlices,
  ...reportsSlices,
  ...settingsSlices,
];
