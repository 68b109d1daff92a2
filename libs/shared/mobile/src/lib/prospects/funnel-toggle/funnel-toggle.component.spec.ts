/*
 * Checks that the toggle shows the wanted state while a save is pending, returns to the old one
 * when the server refuses, and calls the funnel query only after a success. A refused and then an
 * accepted request run on the same component, once for each direction.
 */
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

it.each([true, false])(
  'the switch of the app’s own reach-outs, and then the day, follow what was saved: %j',
  async on => {
    const funnel = { fillFunnelWithReachouts: vi.fn(), unfillFunnel: vi.fn() };
    TestBed.configureTestingModule({
      providers: [provideWholeStore([UserEffect]), { provide: FillFunnelQuery, useValue: funnel }],
    });
    // The user starts in the opposite state, so that a click asks for the value of on.
    TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1, fill_funnel: !on })));
    const { act, all, fixture } = render(FunnelToggleComponent);
    const [toggle] = all<HTMLInputElement>('[role=switch]');
    const changes = () => [funnel.fillFunnelWithReachouts, funnel.unfillFunnel].map(({ mock }) => mock.calls.length);
    // The refusal comes first: it has to put the toggle back, or the second click would ask for
    // the wrong value.
    for (const status of [400, 200]) {
      act(() => toggle.click());
      // Checked before any answer is flushed, which shows that the switch moves ahead of the save
      // and the funnel does not.
      expect([toggle.checked, changes()]).toEqual([on, [0, 0]]);
      const save = TestBed.inject(HttpTestingController).expectOne({ method: 'PATCH' });
      expect(save.request.body).toMatchObject({ fill_funnel: on });
      save.flush({ pk: 1, fill_funnel: on }, { status, statusText: 'Answer' });
      await fixture.whenStable();
      fixture.detectChanges();
      expect(toggle.checked).toBe(status === 200 ? on : !on);
    }
    expect(changes()).toEqual(on ? [1, 0] : [0, 1]);
  },
);
