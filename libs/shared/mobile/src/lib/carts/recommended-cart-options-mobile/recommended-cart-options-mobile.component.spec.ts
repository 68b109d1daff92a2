import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { RecommendedCart, RecommendedCartOptions } from '@marlo/core/classes/orders/recommended-cart';
import { Sponsor } from '@marlo/core/components/carts/recommended-cart-options.base';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { of } from 'rxjs';
import { render } from '../../../../../../../src/testing/render';
import { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';
import { RecommendedCartOptionsMobileComponent } from './recommended-cart-options-mobile.component';

const ada = { sponsorID: 'C-1001', sponsorName: 'Ada' };
const bo = { sponsorID: 'C-1002', sponsorName: 'Bo' };
const contacts = [ContactType.Prospect, ContactType.Downline].map(
  type => new Contact({ id: type, contact_type: type }),
);
const preference = () => ({
  preferredPlacementSide: 'Right',
  preferredPlacementMember: { DisplayName: 'Pia', SponsorId: 'C-2000' },
});

function showOptions() {
  let answer: Sponsor | undefined;
  const open = async (_: unknown, __: unknown, { onShown }: OpenOptions) => (onShown?.(), answer);
  TestBed.configureTestingModule({
    providers: [
      { provide: MarloModalService, useValue: { open } },
      { provide: ContactsFacade, useValue: { allContacts$: of(contacts) } },
      { provide: UserFacade, useValue: { marloUser$: of({ pk: 1 }) } },
    ],
  });
  const view = render(RecommendedCartOptionsMobileComponent, { cart: new RecommendedCart() });
  let options: RecommendedCartOptions | undefined;
  view.instance.onOptionsUpdated.subscribe(reported => (options = reported));
  const [side] = view.all<HTMLSelectElement>('select');
  return {
    ...view,
    chooseSide(value: string) {
      side.value = value;
      side.dispatchEvent(new Event('change'));
    },
    async search(kind: string, sponsor?: Sponsor) {
      answer = sponsor;
      await (kind === 'enrolling'
        ? view.instance.presentEnrollingSponsorModal()
        : view.instance.presentPlacementSponsorModal());
    },
    shown: () => (view.set({}), [...view.texts('.list-row__title'), side.value]),
    reported: () => [options?.enrollingSponsorId, options?.placementSponsorId, options?.placementSide],
  };
}

describe("a cart's options", () => {
  it('take over what the back office prefers', () => {
    const { set, shown, reported } = showOptions();
    expect(shown()).toEqual(['Me', 'Me', 'Alternating']);
    set(preference());
    expect([shown(), reported()]).toEqual([
      ['Me', 'Pia', 'Right'],
      ['', 'C-2000', 'Right'],
    ]);
  });

  it('keep what the user chose when the preference comes again', async () => {
    const { set, chooseSide, search, shown, reported } = showOptions();
    set(preference());
    chooseSide('Left');
    await search('placement');
    set({ preferredPlacementSide: undefined, preferredPlacementMember: undefined });
    set(preference());
    expect([shown(), reported()]).toEqual([
      ['Me', 'Me', 'Left'],
      ['', '', 'Left'],
    ]);
  });

  it('know only team members as possible sponsors', () => {
    expect(showOptions().instance.autoCompleteContacts()).toEqual([contacts[1]]);
  });

  it('ignore a preferred member without an id', () => {
    const { set, shown } = showOptions();
    set({ preferredPlacementMember: { DisplayName: 'Pia' } });
    expect(shown()).toEqual(['Me', 'Me', 'Alternating']);
  });

  it.each<[[string, Sponsor?][], string[], string[]]>([
    [[['enrolling', ada]], ['Ada', 'Ada'], ['C-1001', 'C-1001']],
    [
      [
        ['enrolling', ada],
        ['placement', bo],
      ],
      ['Ada', 'Bo'],
      ['C-1001', 'C-1002'],
    ],
    [
      [['enrolling', ada], ['placement', bo], ['placement']],
      ['Ada', 'Ada'],
      ['C-1001', 'C-1001'],
    ],
    [
      [['placement', bo], ['enrolling']],
      ['Me', 'Me'],
      ['', ''],
    ],
  ])('follow the searches %j', async (searches, names, ids) => {
    const { search, shown, reported } = showOptions();
    for (const [kind, sponsor] of searches) {
      await search(kind, sponsor);
    }
    expect([shown(), reported()]).toEqual([
      [...names, 'Alternating'],
      [...ids, 'Alternating'],
    ]);
  });
});
