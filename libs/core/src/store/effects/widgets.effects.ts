/*
 * Loads report widgets for a span of months and asks the reports service only for those whose last
 * load has gone stale. A request is split in two: stale widgets go to the service, and the
 * remaining types are answered from the records in the store. Both halves are handed to
 * cachedLoadEffect as one CachedLoad, along with the actions to dispatch on success and on error.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Months, monthsOf } from '../../classes/reports/months';
import { PartnerBusinessWidget } from '../../classes/reports/partner-business-widget';
import { WidgetData } from '../../classes/reports/widget-data';
import { WidgetType } from '../../constants/reports/widget-type';
import { ReportsService } from '../../services/reports/reports.service';
import * as actions from '../actions/widgets.actions';
import { CachedLoad, cachedLoadEffect, hasMonths, isStale } from '../loads/period-cache';
import { buildWidgetCacheKey } from '../reducers/widgets.reducer';
import { getWidgetsLastLoaded, selectAllWidgets } from '../selectors/widgets.selectors';

@Injectable()
export class WidgetsEffect {
  private readonly reportsService = inject(ReportsService);
  private readonly store = inject(Store);
  /**
   * Needs the store field above to be set first, as class fields are initialised in order.
   */
  private readonly records = this.store.selectSignal(selectAllWidgets);
  private readonly stamps = this.store.selectSignal(getWidgetsLastLoaded);

  readonly loadWidgetData$ = cachedLoadEffect(actions.LoadWidgetData, (action, user): CachedLoad<WidgetData> => {
    const { widgetTypes } = action;
    const months = monthsOf(action);
    const stale = this.getWidgetsToFetch(widgetTypes, months);
    // With types A and B asked for and only B stale, B is fetched and A is served from the store;
    // with nothing stale, fetch is undefined.
    const fresh = widgetTypes.filter(type => !stale.some(({ widgetType }) => widgetType === type));
    // Cached records are matched on months as well as type, since a fresh type may also be held
    // for another span.
    return {
      fetch: stale.length ? this.reportsService.loadMultipleWidgets(user, stale, ...months) : undefined,
      cached: this.records().filter(record => fresh.includes(record.widgetType) && hasMonths(record, months)),
      success: records => new actions.LoadWidgetDataSuccess(records, ...months),
      // Names all the types asked for, including those that could be served from the store.
      error: error => new actions.LoadWidgetDataError(widgetTypes, error),
    };
  });

  private getWidgetsToFetch(widgetTypes: readonly WidgetType[], months: Months): PartnerBusinessWidget[] {
    // The last load is looked up under a key built from type and months together, so a load for
    // one span says nothing about another.
    return this.reportsService
      .getWidgetsByType(widgetTypes)
      .filter(({ widgetType }) => isStale(this.stamps(), buildWidgetCacheKey(widgetType, ...months)));
  }
}
