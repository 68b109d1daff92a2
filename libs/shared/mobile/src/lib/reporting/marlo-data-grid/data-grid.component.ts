import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  NgZone,
  Type,
  afterNextRender,
  inject,
  viewChild,
} from '@angular/core';
import { Report } from '@marlo/core/classes/reports/report';
import { ReportColumn } from '@marlo/core/classes/reports/report-column';
import { DataGridBaseComponent } from '@marlo/core/components/reporting/grid/data-grid.base';
import { CellRenderer } from '@marlo/core/constants/reports/cell-renderer';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import {
  CellStyleModule,
  ClientSideRowModelModule,
  ColumnApiModule,
  ColumnAutoSizeModule,
  InfiniteRowModelModule,
  LocaleModule,
  RenderApiModule,
  ScrollApiModule,
  createGrid,
  createTheme,
} from 'ag-grid-community';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { DataGridNameRendererComponent } from '../cells/data-grid-name-renderer.component';
import { DataGridOrderActionRendererComponent } from '../cells/data-grid-order-action-renderer.component';
import { DataGridOrderNameRendererComponent } from '../cells/data-grid-order-name-renderer.component';
import * as cells from '../cells/value-renderers.component';
import { DataGridLoadingOverlayComponent } from './data-grid-loading-overlay.component';
import { GridComponent, forGrid } from './grid-components';

const MODULES = [
  CellStyleModule,
  ClientSideRowModelModule,
  ColumnApiModule,
  ColumnAutoSizeModule,
  InfiniteRowModelModule,
  LocaleModule,
  RenderApiModule,
  ScrollApiModule,
];

const CELLS: Record<CellRenderer, Type<GridComponent>> = {
  [CellRenderer.Boolean]: cells.DataGridBooleanRendererComponent,
  [CellRenderer.Country]: cells.DataGridCountryRendererComponent,
  [CellRenderer.Email]: cells.DataGridEmailRendererComponent,
  [CellRenderer.Name]: DataGridNameRendererComponent,
  [CellRenderer.OrderAction]: DataGridOrderActionRendererComponent,
  [CellRenderer.OrderName]: DataGridOrderNameRendererComponent,
  [CellRenderer.Period]: cells.DataGridPeriodRendererComponent,
  [CellRenderer.Phone]: cells.DataGridPhoneRendererComponent,
  [CellRenderer.Products]: cells.DataGridProductsRendererComponent,
};
const LOADING_OVERLAY = 'dataGridLoadingOverlayComponent';

/** Made of the app's tokens, so it is light or dark with the app. */
const THEME = createTheme().withParams({
  backgroundColor: 'var(--background-secondary)',
  foregroundColor: 'var(--text-primary)',
  accentColor: 'var(--link)',
  borderColor: 'var(--divider)',
  browserColorScheme: 'inherit',
  fontFamily: 'var(--font-family)',
  fontSize: 'var(--font-size-sm)',
  dataFontSize: 'var(--font-size-sm)',
  headerBackgroundColor: 'var(--background-primary)',
  headerTextColor: 'var(--text-secondary)',
  headerFontWeight: 700,
  headerHeight: 'max(var(--touch-target), 2.5rem)',
  headerColumnResizeHandleColor: 'var(--item-border-light)',
  pinnedColumnBorder: { color: 'var(--control-border)' },
  modalOverlayBackgroundColor: 'transparent',
  cellHorizontalPadding: 12,
  wrapperBorder: false,
  wrapperBorderRadius: 0,
});

/** A row can be tapped. */
const MIN_ROW_HEIGHT = 44;

const glyph = (name: string) => `<i class="${name}" aria-hidden="true"></i>`;

/** The report grid on a phone. */
@Component({
  selector: 'marlo-data-grid',
  imports: [EmptyStateComponent, TranslationRootModule],
  template: `
    <div #grid class="grid" [class.grid--hidden]="failure() && !rowCount()"></div>
    @if (failure(); as failure) {
      <div role="alert" [class]="rowCount() ? 'failure' : 'failure-alone'">
        @if (rowCount()) {
          {{ failure | transloco }}
          <button type="button" (click)="refreshGrid()">{{ 'try_again' | transloco }}</button>
        } @else {
          <empty-state
            icon="alert-triangle"
            [text]="failure | transloco"
            [buttonText]="'try_again' | transloco"
            (action)="refreshGrid()"
          />
        }
      </div>
    }
  `,
  styleUrl: './data-grid.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.fluid]': 'fluidHeight()', '[style.height.px]': 'fluidHeight() ? null : height()' },
})
export class DataGridComponent extends DataGridBaseComponent {
  private readonly injector = inject(Injector);
  private readonly grid = viewChild.required<ElementRef<HTMLElement>>('grid');

  constructor() {
    super();
    const zone = inject(NgZone);
    // scrolling must not have the whole app checked
    afterNextRender(() => zone.runOutsideAngular(() => this.create()));
  }

  /** No column stays for good; the first one does while the user has scrolled sideways. */
  protected override columnsOf(report: Report): readonly ReportColumn[] {
    return report.withoutPins().getReportColumns();
  }

  protected override heightOfRows(report: Report): number {
    return Math.max(MIN_ROW_HEIGHT, report.gridRowHeight);
  }

  private create(): void {
    const api = createGrid(
      this.grid().nativeElement,
      {
        ...this.gridOptions(),
        theme: THEME,
        icons: { sortAscending: glyph('icon-sort-asc'), sortDescending: glyph('icon-sort-desc') },
        components: forGrid({ ...CELLS, [LOADING_OVERLAY]: DataGridLoadingOverlayComponent }, this.injector),
        loadingOverlayComponent: LOADING_OVERLAY,
        // the keyboard's way to what a tap on the cell does
        onCellKeyDown: ({ event }) => {
          if (event instanceof KeyboardEvent && event.key === 'Enter') {
            (event.target as Element).querySelector<HTMLElement>('button, a')?.click();
          }
        },
      },
      { modules: MODULES },
    );
    this.destroyRef.onDestroy(() => api.destroy());
  }
}
