import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LoaderSpinnerBase } from '@marlo/ui-kit-web/marlo-loader-spinner/marlo-loader-spinner.base';

/** Says that something is loading; its glyph, percentage and message stand in the ring. */
@Component({
  selector: 'marlo-loader-spinner',
  templateUrl: '../../../../common/src/lib/marlo-loader-spinner/marlo-loader-spinner.html',
  styleUrls: [
    '../../../../common/src/lib/marlo-loader-spinner/marlo-loader-spinner.scss',
    './marlo-loader-spinner.component.scss',
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  // without a difference, Angular gives it the id of its mobile twin, and each the other's styles
  host: { class: 'web' },
})
export class MarloLoaderSpinnerComponent extends LoaderSpinnerBase {}
