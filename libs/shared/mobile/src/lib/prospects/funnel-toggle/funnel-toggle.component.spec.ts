import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { UserEffect } from '@marlo/core/store/effects/user.effects';
import { FillFunnelQuery } from '@marlo/core/store/queries/fill-funnel.query';
import { Store } from '@ngrx/store';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { FunnelToggleComponent } from './funnel-toggle.component';

it('the switch for the app’s own reach-outs is back where it was after a refusal, and so is the day', async () => {
  const funnel = {
    unfillFunnel: vi.fn((last: () => Promise<unknown>) => last()),
    fillFunnelWithReachoutsForUserIfSet: vi.fn(),
  };
  TestBed.configureTestingModule({
    providers: [provideWholeStore([UserEffect]), { provide: FillFunnelQuery, useValue: funnel }],
  });
  TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1, fill_funnel: true })));
  const { act, all, fixture } = render(FunnelToggleComponent);
  const [toggle] = all<HTMLInputElement>('[role=switch]');
  act(() => toggle.click());
  expect([toggle.checked, funnel.unfillFunnel.mock.calls.length]).toEqual([false, 1]);

  const save = TestBed.inject(HttpTestingController).expectOne({ method: 'PATCH' });
  save.flush({}, { status: 400, statusText: 'Bad Request' });
  await fixture.whenStable();
  fixture.detectChanges();
  expect([toggle.checked, funnel.fillFunnelWithReachoutsForUserIfSet.mock.calls.length]).toEqual([true, 1]);
});
