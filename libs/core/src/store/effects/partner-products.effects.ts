import { Injectable, inject } from '@angular/core';
import { OrdersService } from '../../services/orders/orders.service';
import { loadEffects } from '../load-effects';
import { partnerProductLoads } from '../reducers/partner-products.reducer';
import { getPartnerProductsLoaded } from '../selectors/partner-products.selectors';

@Injectable()
export class PartnerProductsEffect {
  private readonly ordersService = inject(OrdersService);

  readonly loadPartnerProducts$ = loadEffects(partnerProductLoads, {
    all: user => this.ordersService.listPartnerProducts(user.partner_mlm ?? ''),
    getLoaded: getPartnerProductsLoaded,
  }).all$;
}
