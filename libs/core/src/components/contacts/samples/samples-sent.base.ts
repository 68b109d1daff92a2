import { Directive, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { Contact } from '../../../classes/contacts/contact';
import { SentSamplesFacade } from '../../../store/facades/sent-samples.facade';
import { follow } from '../../../utils/follow';

/** The samples that one contact was given. */
@Directive()
export abstract class SamplesSentBaseComponent {
  private readonly sentSamplesFacade = inject(SentSamplesFacade);

  readonly contact = input.required<Contact>();
  readonly smallVersion = input(false);

  protected readonly sentSamples = follow(
    () => this.contact().id,
    id => this.sentSamplesFacade.getSentSamplesWithProductInfoByContactID$(id),
  );
  /** Who has taken a product off goes on seeing the products. */
  protected readonly detailsVisible = toSignal(this.sentSamplesFacade.updateSentSampleSuccess$.pipe(map(() => true)), {
    initialValue: false,
  });
}
