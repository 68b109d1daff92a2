import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { TOKEN_OWNER_KEY } from '../../constants/authentication';
import { ReportType } from '../../constants/reports/report-type';
import { WidgetType } from '../../constants/reports/widget-type';
import { LoadReportData } from '../actions/reports.actions';
import { LoadWidgetData } from '../actions/widgets.actions';
import { provideMarloStore } from '../marlo-store';
import { selectAllReports } from '../selectors/reports.selectors';
import { selectAllWidgets } from '../selectors/widgets.selectors';
import { keyValueStorage } from '../storage/key-value-storage';
import { StorageSyncActions, fetchState, getHydrated, saveState } from '../storage/storage-sync';
import { firstSlices } from './first-slices';
import { reportsSlices } from './reports.slices';
import { SlicesService } from './slices.service';

/** Starts the app, asks for a report and a widget before their slices have come, and tells what was fetched. */
async function start() {
  const first = firstSlices.filter(({ key }) => key === 'marlo' || key === 'user');
  TestBed.resetTestingModule().configureTestingModule({
    providers: [provideMarloStore(first, async () => reportsSlices)],
  });
  const store = TestBed.inject(Store);
  await vi.waitUntil(store.selectSignal(getHydrated), { interval: 5 });
  store.dispatch(new LoadReportData([ReportType.Orders], 5, 2024));
  store.dispatch(new LoadWidgetData([WidgetType.TeamPerformance], 1, 2024, 5, 2024));
  await firstValueFrom(TestBed.inject(SlicesService).loadLate());
  return { store, requests: TestBed.inject(HttpTestingController).match(({ url }) => url.includes('/reports/')) };
}

it('fresh reports and widgets are not fetched again after a restart', async () => {
  await keyValueStorage.clear();
  localStorage.setItem(TOKEN_OWNER_KEY, '1');
  await saveState({ user: { marloUser: { pk: 1 } } });

  const before = await start();
  expect(before.requests.length).toBe(2);
  before.requests.forEach(request => request.flush({ results: ['row'] }));
  before.store.dispatch({ type: StorageSyncActions.MANUAL_SAVE_STATE });
  await vi.waitUntil(async () => JSON.stringify(await fetchState()).includes('team_performance-1-2024'));
  before.store.dispatch({ type: StorageSyncActions.PAUSE_SAVE });

  const { store, requests } = await start();
  store.dispatch({ type: StorageSyncActions.PAUSE_SAVE });
  const records = [...store.selectSignal(selectAllReports)(), ...store.selectSignal(selectAllWidgets)()];
  expect(requests).toEqual([]);
  expect(records.map(({ id }) => id)).toEqual(['orders-5-2024-5-2024', 'team_performance-1-2024-5-2024']);
});
