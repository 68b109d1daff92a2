/*
 * Serves report data for one widget type as an observable that follows the store. Records are
 * narrowed by type, then findByMonths picks one by the months given.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, map } from 'rxjs';
import { Months } from '../../classes/reports/months';
import { WidgetData } from '../../classes/reports/widget-data';
import { WidgetType } from '../../constants/reports/widget-type';
import { findByMonths } from '../loads/period-cache';
import { selectAllWidgets } from '../selectors/widgets.selectors';

@Injectable({ providedIn: 'root' })
export class WidgetsQuery {
  readonly widgetsData$ = inject(Store).select(selectAllWidgets);

  /** Without the months: the type's record that was stored first, perhaps long ago. */
  getDataForWidget(widgetType: WidgetType, ...months: Partial<Months>): Observable<WidgetData | undefined> {
    // The type filter has to come first: findByMonths is not told the widget type and would
    // otherwise choose among the records of all types.
    return this.widgetsData$.pipe(
      map(all => all.filter(record => record.widgetType === widgetType)),
      map(records => findByMonths(records, months)),
    );
  }
}
