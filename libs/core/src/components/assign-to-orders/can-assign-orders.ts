import { Signal, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FeatureFlagType } from '../../constants/feature-flag-types';
import { AssignedOrderService } from '../../services/orders/assigned-order.service';
import { FeatureFlagsQuery } from '../../store/queries/feature-flags.query';
import { MarloUserQuery } from '../../store/queries/marlo-user.query';

/** Whether the user's country and flag allow selling from their own stock. Call it where `inject` works. */
export function canAssignOrders(): Signal<boolean> {
  const service = inject(AssignedOrderService);
  const country = toSignal(inject(MarloUserQuery).getMarloUserCountry());
  const isOn = toSignal(inject(FeatureFlagsQuery).getFeatureFlag$(FeatureFlagType.isAssignOrders_mobile));
  return computed(() => !!isOn() && service.isCountrySupported(country()?.country_code));
}
