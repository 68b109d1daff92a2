import { TestBed } from '@angular/core/testing';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { DailyPage } from './daily.page';

it('the daily page swaps all modals for the daily list once, however often it was entered', () => {
  const modals = { open: vi.fn((_load, _inputs, { closeFirst }) => closeFirst()), dismissAll: vi.fn() };
  TestBed.configureTestingModule({
    providers: [provideWholeStore([]), { provide: MarloModalService, useValue: modals }],
  });
  const page = TestBed.createComponent(DailyPage).componentInstance;
  for (let visit = 0; visit < 3; visit++) {
    page.ionViewWillEnter();
    page.ionViewWillLeave();
  }
  page.goToDaily.emit();
  expect(modals.open).not.toHaveBeenCalled();

  page.ionViewWillEnter();
  page.goToDaily.emit();
  expect(modals.open).toHaveBeenCalledOnce();
  expect(modals.dismissAll).toHaveBeenCalledOnce();
});
