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

it('the switch for the app’s own reach-outs is saved whatever becomes of these, and is back after a refusal', async () => {
  const funnel = { unfillFunnel: vi.fn(async () => ({ ok: false })) };
  TestBed.configureTestingModule({
    providers: [provideWholeStore([UserEffect]), { provide: FillFunnelQuery, useValue: funnel }],
  });
  TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1, fill_funnel: true })));
  const { act, all, fixture } = render(FunnelToggleComponent);
  const [toggle] = all<HTMLInputElement>('[role=switch]');
  for (const status of [400, 200]) {
    act(() => toggle.click());
    expect([toggle.checked, funnel.unfillFunnel.mock.calls.length]).toEqual([false, status === 400 ? 1 : 2]);
    const save = TestBed.inject(HttpTestingController).expectOne({ method: 'PATCH' });
    expect(save.request.body).toMatchObject({ fill_funnel: false });
    save.flush({ pk: 1, fill_funnel: false }, { status, statusText: 'Answer' });
    await fixture.whenStable();
    fixture.detectChanges();
    expect(toggle.checked).toBe(status === 400);
  }
});
