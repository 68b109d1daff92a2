import { ChangeDetectionStrategy, Component, computed, linkedSignal } from '@angular/core';
import { MarloIconComponent } from '@marlo/ui-kit-web/marlo-icon/marlo-icon.component';
import { SimpleCardBase } from '@marlo/ui-kit-web/marlo-simple-card/marlo-simple-card.base';

/** A tile with a round picture, a title and a subtitle. The screen handles clicks on its tag. */
@Component({
  selector: 'marlo-simple-card',
  imports: [MarloIconComponent],
  templateUrl: './marlo-simple-card.component.html',
  styleUrls: [
    '../../../../common/src/lib/marlo-simple-card/marlo-simple-card.scss',
    './marlo-simple-card.component.scss',
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloSimpleCardComponent extends SimpleCardBase {
  /** Another picture gets a try of its own. */
  override readonly imageError = linkedSignal({ source: this.imageSrc, computation: () => false });
  protected readonly hasImage = computed(() => !!this.imageSrc() && !this.imageError());
}
