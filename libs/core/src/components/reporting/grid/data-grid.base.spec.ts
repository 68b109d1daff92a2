import { Component } from '@angular/core';
import { GridReadyEvent, IDatasource } from 'ag-grid-community';
import { of, throwError } from 'rxjs';
import { render } from '../../../../../../src/testing/render';
import { MarloUser } from '../../../classes/user/marlo-user';
import { OrdersReport } from '../../../constants/reports/order-reports';
import { DataGridBaseComponent } from './data-grid.base';

/** Without the grid itself, which needs a browser. */
@Component({ template: '' })
class GridComponent extends DataGridBaseComponent {}

it('a report that has failed to load says so until its rows are in', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { instance } = render(GridComponent, {
    report: OrdersReport,
    marloUser: new MarloUser({ pk: 1 }),
    rowModelType: 'infinite',
  });
  vi.spyOn(instance, 'getRowData')
    .mockReturnValueOnce(throwError(() => new Error('down')))
    .mockReturnValueOnce(of({ count: 1, next: null, results: [{}] }));
  const api = { setGridOption: vi.fn() };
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
  expect([load(), load()]).toEqual([
    ['report.grid.failed', undefined],
    ['', 1],
  ]);
});
