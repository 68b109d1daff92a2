import { ChangeDetectionStrategy, Component, input, linkedSignal } from '@angular/core';
import { ContentCardBase } from '@marlo/ui-kit-web/marlo-content-card/marlo-content-card.base';
import { MarloFlagComponent } from '@marlo/ui-kit-web/marlo-flag/marlo-flag.component';
import { MarloIconComponent } from '@marlo/ui-kit-web/marlo-icon/marlo-icon.component';

/** A tile for one item of the content library. The screen handles clicks on its tag. */
@Component({
  selector: 'marlo-content-card',
  imports: [MarloFlagComponent, MarloIconComponent],
  templateUrl: './marlo-content-card.component.html',
  styleUrls: [
    '../../../../common/src/lib/marlo-content-card/marlo-content-card.scss',
    './marlo-content-card.component.scss',
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloContentCardComponent extends ContentCardBase {
  readonly smallImage = input(false);

  /** Another picture gets a try of its own. */
  override readonly imageError = linkedSignal({ source: this.imageSrc, computation: () => false });
}
