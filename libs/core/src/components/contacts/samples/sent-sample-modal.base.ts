import { Directive, OnInit, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { Contact } from '../../../classes/contacts/contact';
import { SentSample } from '../../../classes/contacts/sent-sample';
import { filledIn } from '../../../classes/record';
import { SentSampleStep } from '../../../constants/contacts/sent-sample-step';
import { ContactService } from '../../../services/contacts/contact.service';
import { SampleProductsFacade } from '../../../store/facades/sample-products.facade';
import { SentSamplesFacade } from '../../../store/facades/sent-samples.facade';
import { dayText } from '../../../utils/dates';
import { follow } from '../../../utils/follow';
import { Saving } from '../../../utils/saving';
import { Store } from '@ngrx/store';
import { getSampleProductsStatus } from '../../../store/selectors/sample-products.selectors';
import { nextStep } from '../../common/next-step';

/** Records which samples a contact was given, then when, and leads on to a follow-up. */
@Directive()
export abstract class SentSampleModalBaseComponent implements OnInit {
  private readonly contactService = inject(ContactService);
  private readonly sampleProductsFacade = inject(SampleProductsFacade);
  private readonly sentSamplesFacade = inject(SentSamplesFacade);
  private readonly transloco = inject(TranslocoService);

  readonly contact = input.required<Contact>();

  protected readonly sentSampleStep = SentSampleStep;
  protected readonly step = signal(SentSampleStep.SelectSample);
  protected readonly sampleSentDate = signal<Date | undefined>(undefined);
  protected readonly saving = new Saving();
  private readonly goOn = nextStep();
  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));

  protected readonly productsStatus = inject(Store).selectSignal(getSampleProductsStatus);
  private readonly allSampleProducts = toSignal(this.sampleProductsFacade.allSampleProducts$, { initialValue: [] });
  protected readonly availableSampleProducts = follow(
    () => this.contact().id,
    id => this.sampleProductsFacade.getAvailableSampleProductsByContactID$(id),
  );
  protected readonly sentSampleProducts = computed(() => {
    const available = new Set(this.availableSampleProducts()?.map(({ id }) => id));
    return this.allSampleProducts().filter(({ id }) => !available.has(id));
  });
  protected readonly selectedSampleProducts = toSignal(this.sampleProductsFacade.selectedSampleProducts$, {
    initialValue: [],
  });

  readonly disabledFn = computed(
    () =>
      !this.selectedSampleProducts().length || (this.step() === SentSampleStep.PickSentDate && !this.sampleSentDate()),
  );

  constructor() {
    // what another device has recorded meanwhile is not handed out twice
    effect(() => {
      const given = new Set(this.step() === SentSampleStep.SelectSample ? this.sentSampleProducts() : []);
      const picked = this.selectedSampleProducts().filter(product => given.has(product));
      untracked(() => picked.forEach(({ id }) => this.sampleProductsFacade.toggleSelectedSampleProduct(id)));
    });
  }

  ngOnInit(): void {
    this.sampleProductsFacade.clearSelectedProducts();
  }

  buttonFn(): void {
    if (this.step() === SentSampleStep.SelectSample) {
      this.goToPickDate();
    } else {
      this.saveSentSample();
    }
  }

  goToPickDate(): void {
    this.step.set(SentSampleStep.PickSentDate);
  }

  updateSampleSentDate(date: Date | undefined): void {
    this.sampleSentDate.set(date);
  }

  saveSentSample(): void {
    if (this.disabledFn()) {
      return;
    }
    const sample = new SentSample({
      contact_id: this.contact().id,
      sample_ids: this.selectedSampleProducts().map(({ id }) => id),
      sample_sent_date: dayText(this.sampleSentDate()),
    });
    this.saving.once(
      () => this.sentSamplesFacade.addSentSample(filledIn(this, sample)),
      () => this.goOn(() => this.moveOn(), 'created_sent_sample'),
      () => this.notifyUser(this.transloco.translate('global.error.generic')),
    );
  }

  protected abstract dismissModal(): void;
  protected abstract notifyUser(message: string): void;
  protected abstract goToFollowupScheduler(): void;

  private moveOn(): void {
    this.dismissModal();
    this.notifyUser(this.transloco.translate('created_sent_sample'));
    this.goToFollowupScheduler();
  }
}
