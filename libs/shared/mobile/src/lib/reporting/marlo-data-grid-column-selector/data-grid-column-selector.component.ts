import { ChangeDetectionStrategy, Component, computed, model } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { Report } from '@marlo/core/classes/reports/report';
import { headerKey } from '@marlo/core/classes/reports/report-column';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloButtonComponent } from '@marlo/ui-kit/marlo-button/marlo-button.component';
import { MarloCheckboxComponent } from '@marlo/ui-kit/marlo-checkbox/marlo-checkbox.component';

/** Which columns a report shows and exports. Each change goes out as a copy of the report. */
@Component({
  selector: 'marlo-data-grid-column-selector',
  imports: [FormsModule, MarloButtonComponent, MarloCheckboxComponent, TranslationRootModule],
  template: `
    <h2 class="section-heading">{{ 'report.column_pad.title' | transloco }}</h2>
    <div class="card">
      @for (column of controls(); track column.field) {
        <marlo-checkbox
          [label]="headerKey(column) | transloco"
          [ngModel]="isColumnShown(column.field)"
          (valueChanged)="toggleColumn(column.field)"
        />
      }
      <div class="footer">
        <span
          [innerHTML]="'report.column_pad.count' | translocoHtml: { shown: currentControls(), total: totalControls() }"
        ></span>
        <marlo-button type="TEXT" [text]="'reporting.show-all' | transloco" (onClick)="showAllColumns()" />
      </div>
    </div>
  `,
  styleUrl: './data-grid-column-selector.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridColumnSelectorComponent {
  readonly report = model.required<Report>();

  readonly allGridColumns = computed(() => this.report().gridColumnOptions);
  protected readonly controls = computed(() => this.allGridColumns().filter(({ pinned }) => !pinned));
  readonly totalControls = computed(() => this.controls().length);
  readonly currentControls = computed(() => this.controls().filter(({ field }) => this.isColumnShown(field)).length);
  protected readonly headerKey = headerKey;

  isColumnShown(field: string): boolean {
    return this.report().gridColumns.includes(field);
  }

  toggleColumn(field: string): void {
    const others = this.report().gridColumns.filter(shown => shown !== field);
    this.emitColumnsChange(this.isColumnShown(field) ? others : [...others, field]);
  }

  showAllColumns(): void {
    this.emitColumnsChange(this.allGridColumns().map(({ field }) => field));
  }

  private emitColumnsChange(gridColumns: string[]): void {
    this.report.update(report => new Report({ ...report, gridColumns }));
  }
}
