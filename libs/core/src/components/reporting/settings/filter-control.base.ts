import { Directive, computed, inject, model } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { DataFilterModel } from '../../../classes/reports/data-filter-model';
import { Report } from '../../../classes/reports/report';
import { headerKey } from '../../../classes/reports/report-column';
import { sortedByName } from '../by-name';

/** A control that edits a report's filters. Each edit goes out as a copy of the report. */
@Directive()
export abstract class FilterControlBase {
  private readonly transloco = inject(TranslocoService);

  readonly report = model.required<Report>();

  protected readonly filtersByName = computed(() =>
    sortedByName(this.report().filterModels ?? [], filter => this.translateFilterName(filter)),
  );

  translateFilterName(filter: DataFilterModel | undefined): string {
    return filter ? this.transloco.translate(headerKey(filter)) : '';
  }
}
