/*
 * Lists the firm's agreements with the user's ticks laid over the stored ones, and sends them when
 * the user accepts. Ticking changes only a local signal; nothing reaches the store before
 * acceptAgreements. Leaving the page isn't tied to the sending: from each entering on, the page
 * watches the unsigned agreements and navigates to the app once none remain.
 */
import { Directive, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { distinctUntilChanged, filter, first, map, switchMap } from 'rxjs';
import { Agreement } from '../../classes/user/agreement';
import { AgreementsFacade } from '../../store/facades/agreements.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { UtilsFacade } from '../../store/facades/utils.facade';
import { Outcome } from '../../utils/outcome';
import { Saving } from '../../utils/saving';
import { ShownPageBase } from '../common/shown-page.base';

/** By the agreement's name. */
type LabelKeys = Readonly<Partial<Record<string, string>> & { default: string }>;

export const AGREEMENT_LABEL_KEYS_MOBILE: LabelKeys = {
  default: 'agreements.text.acknowledgement-mobile',
  crest_japan_faq: 'agreements.text.acknowledgement-vq-japan-faq-mobile',
};

export const AGREEMENT_LABEL_KEYS_WEB: LabelKeys = {
  default: 'agreements.text.acknowledgement',
  crest_japan_faq: 'agreements.text.acknowledgement-vq-japan-faq',
};

/** Has the user accept the firm's agreements, and leads on as soon as none is left. */
@Directive()
export abstract class AgreementsBaseComponent extends ShownPageBase {
  private readonly agreementsFacade = inject(AgreementsFacade);
  private readonly router = inject(Router);
  private readonly userFacade = inject(UserFacade);
  private readonly utilsFacade = inject(UtilsFacade);

  readonly marloUser = toSignal(this.userFacade.marloUser$);
  readonly partnerMLM = computed(() => this.marloUser()?.getPartnerMLM());

  private readonly stored = toSignal(this.agreementsFacade.signedAndUnsignedAgreements$, { initialValue: [] });
  /** What the user has ticked or unticked, by the firm's agreement: it outlasts a refresh of the lists. */
  private readonly ticks = signal<Record<number, Pick<Agreement, 'agreed_at'>>>({});

  readonly agreements = computed(() =>
    this.stored().map(agreement => new Agreement({ ...agreement, ...this.ticks()[agreement.partner_agreement_id] })),
  );
  /**
   * Also true for an empty list, and so before the first lists have arrived.
   */
  readonly allAgreementsAgreed = computed(() => this.agreements().every(({ agreed_at }) => !!agreed_at));
  protected readonly saving = new Saving();

  protected abstract notifyOfRefusal(): void;

  ionViewWillEnter(): void {
    this.utilsFacade.changePageTitle('agreements');
    // The lists are watched only once a user is known. A missing list counts like an empty one,
    // and repeated emissions of the same answer don't navigate again.
    this.userFacade.marloUser$
      .pipe(
        first(user => !!user),
        switchMap(() => this.agreementsFacade.unsignedAgreements$),
        // without the lists, the guards wait for them and lead back here: the page is then never left, and watches on
        map(unsignedAgreements => !unsignedAgreements?.length),
        distinctUntilChanged(),
        filter(Boolean),
        this.untilLeft(),
      )
      .subscribe(() => this.goBackToApp());
  }

  saveAgreement({ partner_agreement_id }: Agreement, isAgreed: boolean): void {
    // Unticking stores null rather than removing the tick, because the null must override an
    // agreed_at that is already stored.
    const agreed_at = isAgreed ? new Date().toISOString() : null;
    this.ticks.update(ticks => ({ ...ticks, [partner_agreement_id]: { agreed_at } }));
  }

  acceptAgreements(): void {
    // No callback is given for success, since the watch begun in ionViewWillEnter leads on when
    // the unsigned list empties.
    this.saving.run(
      () => this.send(),
      undefined,
      () => this.notifyOfRefusal(),
    );
  }

  getAgreementLabelKey({ partner_agreement }: Agreement, mobile: boolean): string {
    const keys = mobile ? AGREEMENT_LABEL_KEYS_MOBILE : AGREEMENT_LABEL_KEYS_WEB;
    // An agreement without a label of its own gets the default, while crest_japan_faq has its own
    // key in both the mobile and the web table.
    return keys[partner_agreement?.agreement_name ?? ''] || keys.default;
  }

  goBackToApp(): void {
    // Replacing the history entry keeps the back button from returning to this page.
    void this.router.navigate(['/app'], { replaceUrl: true });
  }

  private async send(): Promise<Outcome<unknown>> {
    // An agreement with an id already has a record and is updated; one without is created. All are
    // sent, whether ticked or not, and an empty group makes no request.
    const userAgreementsToUpdate = this.agreements().filter(({ id }) => id);
    const userAgreementsToCreate = this.agreements().filter(({ id }) => !id);
    const outcomes = await Promise.all([
      ...(userAgreementsToUpdate.length ? [this.agreementsFacade.updateManyAgreement(userAgreementsToUpdate)] : []),
      ...(userAgreementsToCreate.length ? [this.agreementsFacade.addManyAgreement(userAgreementsToCreate)] : []),
    ]);
    // Both requests run side by side, so one may succeed although the other is refused. The first
    // refusal found, the update's before the creation's, stands for the whole.
    return outcomes.find(({ ok }) => !ok) ?? { ok: true, value: undefined };
  }
}
