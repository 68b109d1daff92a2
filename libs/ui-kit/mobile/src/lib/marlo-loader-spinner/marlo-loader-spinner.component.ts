import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LoaderSpinnerBase } from '@marlo/ui-kit/marlo-loader-spinner/marlo-loader-spinner.base';

/** Says that something is loading; with an icon, a percentage or a message where asked for. */
@Component({
  selector: 'marlo-loader-spinner',
  templateUrl: '../../../../common/src/lib/marlo-loader-spinner/marlo-loader-spinner.html',
  styleUrl: '../../../../common/src/lib/marlo-loader-spinner/marlo-loader-spinner.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloLoaderSpinnerComponent extends LoaderSpinnerBase {
  protected override readonly blank = ' ';
}
