import { Directive, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { SentSample } from '../../../classes/contacts/sent-sample';
import { getSampleProductsStatus } from '../../../store/selectors/sample-products.selectors';
import { HistoryWrites } from '../history/history-writes';

/** The products of one hand-out. */
@Directive()
export abstract class SampleDetailsBaseComponent {
  private readonly historyWrites = inject(HistoryWrites);

  readonly sample = input<SentSample>();
  protected readonly productsStatus = inject(Store).selectSignal(getSampleProductsStatus);

  /** A product that the firm no longer offers has its id alone. */
  protected readonly rows = computed(() => {
    const { sample_ids, sample_products } = this.sample() ?? {};
    return (sample_ids ?? []).map((id, index) => ({ id, name: sample_products?.[index]?.name }));
  });

  /** The record goes with its last product. */
  deleteSampleProductFromSentSample(sampleProductID: string): void {
    const sample_ids = this.sample()?.sample_ids?.filter(id => id !== sampleProductID);
    const sample = new SentSample({ ...this.sample(), sample_ids });
    if (sample_ids?.length) {
      this.historyWrites.updateSample(sample);
    } else {
      this.historyWrites.delete(sample);
    }
  }
}
