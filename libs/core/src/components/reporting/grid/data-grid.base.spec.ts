import { Component } from '@angular/core';
import { GridReadyEvent, IDatasource } from 'ag-grid-community';
import { of, throwError } from 'rxjs';
import { render } from '../../../../../../src/testing/render';
import { Report } from '../../../classes/reports/report';
import { MarloUser } from '../../../classes/user/marlo-user';
import { OrdersReport } from '../../../constants/reports/order-reports';
import { DataGridBaseComponent } from './data-grid.base';

/** Without the grid itself, which needs a browser. */
@Component({ template: '' })
class GridComponent extends DataGridBaseComponent {}

const PAGE = of({ count: 1, next: null, results: [{}] });

function open(report: Report) {
  const view = render(GridComponent, { report, marloUser: new MarloUser({ pk: 1 }), rowModelType: 'infinite' });
  const { instance } = view;
  const api = {
    setGridOption: vi.fn(),
    updateGridOptions: vi.fn(),
    setRowCount: vi.fn(),
    purgeInfiniteCache: vi.fn(),
  };
  instance.onGridReady({ api } as unknown as GridReadyEvent);
  const { getRows } = api.setGridOption.mock.calls[0][1] as IDatasource;
  const load = () => {
    getRows({
      startRow: 0,
      endRow: 1,
      sortModel: [],
      filterModel: {},
      successCallback() {},
      failCallback() {},
    } as never);
    return [instance.failure(), instance.rowCount()];
  };
  return { ...view, api, load };
}

it('a report that has failed to load says so until its rows are in', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { instance, load } = open(OrdersReport);
  vi.spyOn(instance, 'getRowData')
    .mockReturnValueOnce(throwError(() => new Error('down')))
    .mockReturnValueOnce(PAGE);
  expect([load(), load()]).toEqual([
    ['report.grid.failed', undefined],
    ['', 1],
  ]);
});

it('a month that begins while its report shows drops the rows and their number', () => {
  const { instance, api, load, set } = open(OrdersReport.withFilter('period', { filter: '202405' }));
  vi.spyOn(instance, 'getRowData').mockReturnValue(PAGE);
  load();
  set({ report: OrdersReport.withFilter('period', { filter: '202405' }) });
  expect([instance.rowCount(), api.purgeInfiniteCache.mock.calls.length]).toEqual([1, 0]);
  set({ report: OrdersReport.withFilter('period', { filter: '202406' }) });
  expect([instance.rowCount(), api.purgeInfiniteCache.mock.calls.length]).toEqual([undefined, 1]);
});
