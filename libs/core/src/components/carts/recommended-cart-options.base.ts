import { Directive, OnChanges, OnInit, computed, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { TranslocoService } from '@jsverse/transloco';
import { RecommendedCart, RecommendedCartOptions } from '../../classes/orders/recommended-cart';
import { ContactType } from '../../constants/contacts/contact-types';
import { PlacementSide } from '../../constants/content-types';
import { PreferredPlacement } from '../../services/carts/recommended-carts.service';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { UserFacade } from '../../store/facades/user.facade';

export interface Sponsor {
  sponsorID: string;
  sponsorName: string;
}

const SPONSOR_ID = [Validators.required, Validators.minLength(3), Validators.maxLength(30)];
const SIDE_LABELS = {
  [PlacementSide.A]: 'alternating',
  [PlacementSide.L]: 'left',
  [PlacementSide.R]: 'right',
  [PlacementSide.M]: 'minor',
};

/**
 * How somebody who signs up through a cart joins the user's business. The form is all there is: what it shows is what
 * the host is told. The back office's preferences fill only what the user has not chosen.
 */
@Directive()
export abstract class RecommendedCartOptionsBaseComponent implements OnChanges, OnInit {
  private readonly transloco = inject(TranslocoService);

  readonly cart = input<RecommendedCart>();
  readonly preferredPlacementSide = input<PlacementSide>();
  readonly preferredPlacementMember = input<PreferredPlacement['PlacementMember']>();
  readonly onOptionsUpdated = output<RecommendedCartOptions>();

  /** An empty sponsor id stands for the user. */
  readonly form = inject(NonNullableFormBuilder).group({
    enrollingSponsorId: ['', SPONSOR_ID],
    placementSponsorId: ['', SPONSOR_ID],
    placementSide: [PlacementSide.A, Validators.required],
    frequency: [30, [Validators.min(7), Validators.max(90)]],
    cartPreview: [true, Validators.required],
  });

  private readonly me: Sponsor = { sponsorID: '', sponsorName: this.transloco.translate('me') };
  readonly enrollingSponsorName = signal(this.me.sponsorName);
  readonly placementSponsorName = signal(this.me.sponsorName);

  readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  private readonly contacts = toSignal(inject(ContactsFacade).allContacts$, { initialValue: [] });
  /** Who could be a sponsor. */
  readonly autoCompleteContacts = computed(() =>
    this.contacts().filter(contact => contact.contact_type === ContactType.Downline),
  );
  readonly hasAutoshipOrder = computed(() => !!this.cart()?.products?.some(product => product.is_autoship));
  readonly placementSideOptions = Object.values(PlacementSide).map(value => ({
    value,
    label: this.transloco.translate(SIDE_LABELS[value]),
  }));
  readonly frequencyOptions = this.prepareFrequencyList();

  constructor() {
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => this.emitOptions());
  }

  ngOnChanges(): void {
    const { placementSide, placementSponsorId } = this.form.controls;
    const [side, member] = [this.preferredPlacementSide(), this.preferredPlacementMember()];
    if (side && placementSide.pristine && side !== placementSide.value) {
      placementSide.setValue(side);
    }
    if (member?.SponsorId && placementSponsorId.pristine && !placementSponsorId.value) {
      this.placementSponsorName.set(member.DisplayName || member.SponsorId);
      placementSponsorId.setValue(member.SponsorId);
    }
  }

  ngOnInit(): void {
    this.emitOptions();
  }

  /** The new member is placed under the same sponsor. Without one, that is the user. */
  protected chooseEnrollingSponsor(sponsor = this.me): void {
    this.enrollingSponsorName.set(sponsor.sponsorName);
    this.form.controls.enrollingSponsorId.setValue(sponsor.sponsorID, { emitEvent: false });
    this.choosePlacementSponsor(sponsor);
  }

  /** Without one, it is the enrolling sponsor. */
  protected choosePlacementSponsor(sponsor?: Sponsor): void {
    const { enrollingSponsorId, placementSponsorId } = this.form.controls;
    this.placementSponsorName.set(sponsor?.sponsorName ?? this.enrollingSponsorName());
    placementSponsorId.markAsDirty();
    placementSponsorId.setValue(sponsor?.sponsorID ?? enrollingSponsorId.value);
  }

  private emitOptions(): void {
    this.onOptionsUpdated.emit(new RecommendedCartOptions(this.form.getRawValue()));
  }

  private prepareFrequencyList(): { value: number; label: string }[] {
    return [...inclusiveRange(7, 30, 1), 60, 90].map(value => ({
      value,
      label: this.transloco.translate('recommended-cart-options.autoship-frequency', { numDay: String(value) }),
    }));
  }
}

function inclusiveRange(start: number, end: number, step: number): number[] {
  return Array.from({ length: Math.ceil((end - start + 1) / step) }, (_, index) => start + index * step);
}
