import { ChangeDetectionStrategy, Component } from '@angular/core';
import { DataGridLoadingOverlayBaseComponent } from '@marlo/core/components/reporting/grid/data-grid-loading-overlay.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloLoaderSpinnerComponent } from '@marlo/ui-kit/marlo-loader-spinner/marlo-loader-spinner.component';
import { SpinnerSize, SpinnerType } from '@marlo/ui-kit/marlo-loader-spinner/marlo-loader-spinner.enums';

@Component({
  selector: 'data-grid-loading-overlay',
  imports: [MarloLoaderSpinnerComponent, TranslationRootModule],
  template: `<marlo-loader-spinner
    [type]="type"
    [size]="size"
    [attr.aria-label]="'report.grid.loading' | transloco"
  />`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridLoadingOverlayComponent extends DataGridLoadingOverlayBaseComponent {
  protected readonly type = SpinnerType.Blank;
  protected readonly size = SpinnerSize.Medium;
}
