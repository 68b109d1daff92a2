import { CampaignsEffect } from '../effects/campaigns.effects';
import { ContactsEffect } from '../effects/contacts.effects';
import { PartnerOrdersEffect } from '../effects/partner-orders.effects';
import { TasksEffect } from '../effects/tasks.effects';
import { Slice } from './slice';

/** A stored day is shown without these; a start that has none asks for the late slices at once. */
export const daySlices: readonly Slice[] = [
  { effects: [TasksEffect, ContactsEffect, PartnerOrdersEffect, CampaignsEffect] },
];
