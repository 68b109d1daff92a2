/*
 * Drives the agreements facade against a fake back end, with the actual reducers and effects in
 * between. The set-up puts a user in the store and answers the partner's list of three agreements.
 * The tests then add the user's own records and watch two subscriptions, one for what is still
 * unsigned and one for the joined list.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Agreement, PartnerAgreement } from '../../classes/user/agreement';
import { MarloUser } from '../../classes/user/marlo-user';
import { GetUserSuccess } from '../actions/user.actions';
import { AgreementsFacade } from '../facades/agreements.facade';
import { agreementsReducer, partnerAgreementsReducer } from '../reducers/agreements.reducer';
import { userReducer } from '../reducers/user.reducer';
import { AgreementsEffects, PartnerAgreementsEffects } from './agreements.effects';

const API = 'https://api.test/api/v1';

describe('the agreements', () => {
  let facade: AgreementsFacade;
  let http: HttpTestingController;
  // Null means not known yet; an empty list means that nothing is left to sign.
  let unsigned: PartnerAgreement[] | null;
  let all: Agreement[];

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideStore({ agreements: agreementsReducer, partnerAgreements: partnerAgreementsReducer, user: userReducer }),
        provideEffects(AgreementsEffects, PartnerAgreementsEffects),
      ],
    });
    // The user has to come before the loads, whose addresses hold `pk` and `partner_mlm`.
    TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 7, partner_mlm: 'aubrel' })));
    http = TestBed.inject(HttpTestingController);
    facade = TestBed.inject(AgreementsFacade);
    facade.unsignedAgreements$.subscribe(value => (unsigned = value));
    facade.signedAndUnsignedAgreements$.subscribe(value => (all = value));
    facade.loadAllPartnerAgreements();
    http.expectOne(`${API}/aubrel/partner-agreements`).flush([
      { id: 1, version: 2, action: 'terms' },
      { id: 2, version: 1, action: 'privacy' },
      { id: 3, version: 1, action: 'beta' },
    ]);
  });

  const loadSigned = (...signed: object[]) => {
    facade.loadAllAgreements();
    http.expectOne(`${API}/7/user-agreements`).flush(signed);
  };

  it('are unsigned only once both lists are in; a record without a date counts as signed', () => {
    expect([unsigned, all.length]).toEqual([null, 3]);
    // Record 8 counts for agreement 2 although its date is null. Record 9, with the string '3' and
    // no date field, leaves agreement 3 unsigned.
    loadSigned({ id: 8, partner_agreement_id: 2, agreed_at: null }, { id: 9, partner_agreement_id: '3' });
    expect(unsigned?.map(({ id }) => id)).toEqual([1, 3]);
    expect(all.map(({ id, partner_agreement }) => [id, partner_agreement?.action])).toEqual([
      [undefined, 'terms'],
      [8, 'privacy'],
      [undefined, 'beta'],
    ]);
  });

  it('are all signed when every answer is in, in whatever order', () => {
    loadSigned();
    facade.addManyAgreement(all);
    const requests = http.match({ method: 'POST', url: `${API}/7/user-agreements` });
    expect(requests).toHaveLength(3);
    // Before each answer, even the last, all three still count as unsigned: the store takes the
    // answers together, not one by one.
    requests.reverse().forEach((request, index) => {
      expect(unsigned).toHaveLength(3);
      request.flush({ ...(request.request.body as object), id: 20 - index });
    });
    expect(unsigned).toEqual([]);
  });
});
