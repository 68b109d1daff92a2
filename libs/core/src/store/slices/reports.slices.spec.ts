/*
 * Checks that reports and widgets loaded just before a restart are taken from the stored copy. The
 * same questions go to two stores in turn: the first has nothing stored and must send two
 * requests, the second starts from what the first has saved and must send none. The records are
 * then read from the second store to show that they are really there.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { restartStore, startStore } from '../../../../../src/testing/restart';
import { TOKEN_OWNER_KEY } from '../../constants/authentication';
import { ReportType } from '../../constants/reports/report-type';
import { WidgetType } from '../../constants/reports/widget-type';
import { LoadReportData } from '../actions/reports.actions';
import { LoadWidgetData } from '../actions/widgets.actions';
import { selectAllReports } from '../selectors/reports.selectors';
import { selectAllWidgets } from '../selectors/widgets.selectors';
import { keyValueStorage } from '../storage/key-value-storage';
import { StorageSyncActions, saveState } from '../storage/storage-sync';
import { reportsSlices } from './reports.slices';
import { SlicesService } from './slices.service';

const importLate = async () => reportsSlices;

/** Asks for a report and a widget before their slices have come, and tells what was fetched. */
async function ask(store: Store) {
  // No slice is there to take these two actions; they have their effect when loadLate brings the
  // slices, which also get their stored part.
  store.dispatch(new LoadReportData([ReportType.Orders], 5, 2024));
  store.dispatch(new LoadWidgetData([WidgetType.TeamPerformance], 1, 2024, 5, 2024));
  await firstValueFrom(TestBed.inject(SlicesService).loadLate());
  // Unlike expectOne, match accepts that nothing was sent and then returns an empty list, which
  // the second round needs.
  return { store, requests: TestBed.inject(HttpTestingController).match(({ url }) => url.includes('/reports/')) };
}

it('fresh reports and widgets are not fetched again after a restart', async () => {
  // A record left in the storage could answer the first round and keep its requests from being
  // sent.
  await keyValueStorage.clear();
  localStorage.setItem(TOKEN_OWNER_KEY, '1');
  await saveState({ user: { marloUser: { pk: 1 } } });

  const before = await ask(await startStore(importLate));
  expect(before.requests.length).toBe(2);
  before.requests.forEach(request => request.flush({ results: ['row'] }));

  const { store, requests } = await ask(await restartStore(before.store, importLate));
  store.dispatch({ type: StorageSyncActions.PAUSE_SAVE });
  const records = [...store.selectSignal(selectAllReports)(), ...store.selectSignal(selectAllWidgets)()];
  expect(requests).toEqual([]);
  // The ids hold the start and the end of the period: the report was asked for with 5 and 2024
  // alone, so its start serves as its end too.
  expect(records.map(({ id }) => id)).toEqual(['orders-5-2024-5-2024', 'team_performance-1-2024-5-2024']);
});
