import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { SharedCartSignup } from '@marlo/core/classes/orders/shared-cart';
import { RecommendedCartsQuery } from '@marlo/core/store/queries/recommended-carts.query';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { RecommendedCartSignupsModalComponent } from './recommended-cart-signups-modal.component';

const signup = (name: string, time = '09:00') => {
  const [first_name, last_name] = name.split(' ');
  return new SharedCartSignup({ id: name + time, first_name, last_name, partner_last_updated: `2026-03-05T${time}Z` });
};

function showSignups(signups: SharedCartSignup[], targetLastName = 'Smith') {
  const selectSharedCartSignup$ = new BehaviorSubject(signups);
  const open = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideWholeStore([]),
      { provide: MarloModalService, useValue: { open } },
      { provide: RecommendedCartsQuery, useValue: { selectSharedCartSignup$ } },
    ],
  });
  const view = render(RecommendedCartSignupsModalComponent, { targetFirstName: 'Jo', targetLastName });
  view.act(() => view.instance.ionViewDidEnter());
  return { ...view, open, load: (loaded: SharedCartSignup[]) => view.act(() => selectSharedCartSignup$.next(loaded)) };
}

describe('the sign-ups', () => {
  it('are listed newest first', () => {
    const { texts } = showSignups([signup('A a'), signup('B b', '11:30'), signup('C c', '10:15')]);
    expect(texts('.list-row__title')).toEqual(['B b', 'C c', 'A a']);
  });

  it('are not waited for where none will be loaded', () => {
    expect(showSignups([]).element.textContent).toContain('No sign-ups yet');
  });

  it("open the contact's activity once, also when it is loaded late", () => {
    const { open, load } = showSignups([]);
    load([signup('Jo Smith')]);
    load([signup('Jo Smith', '10:00')]);
    expect(open.mock.calls.map(([, inputs]) => inputs)).toEqual([{ signupId: 'Jo Smith09:00' }]);
  });

  it.each([
    ['namesakes', [signup('Jo Smith'), signup('Jo Smith', '10:00')], 'Smith'],
    ['another case', [signup('jo smith')], 'Smith'],
    ['a contact without a last name', [signup('Jo ')], ''],
  ])('leave the choice to the user for %s', (_, signups, lastName) => {
    expect(showSignups(signups, lastName).open).not.toHaveBeenCalled();
  });
});
