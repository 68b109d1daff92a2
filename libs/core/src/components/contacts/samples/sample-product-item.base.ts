import { Directive, inject, input } from '@angular/core';
import { SampleProduct } from '../../../classes/contacts/sent-sample';
import { SampleProductsFacade } from '../../../store/facades/sample-products.facade';
import { follow } from '../../../utils/follow';

/** One product of the firm's samples, which can be picked for a hand-out. */
@Directive()
export abstract class SampleProductItemBaseComponent {
  private readonly sampleProductsFacade = inject(SampleProductsFacade);

  readonly product = input.required<SampleProduct>();
  readonly canBeSelected = input(true);

  protected readonly selected = follow(
    () => this.product().id,
    id => this.sampleProductsFacade.isSampleProductSelected$(id),
  );

  toggleSelectedSampleProduct(): void {
    if (this.canBeSelected()) {
      this.sampleProductsFacade.toggleSelectedSampleProduct(this.product().id);
    }
  }
}
