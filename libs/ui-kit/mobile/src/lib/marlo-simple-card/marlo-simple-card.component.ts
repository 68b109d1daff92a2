import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';
import { SimpleCardBase } from '@marlo/ui-kit/marlo-simple-card/marlo-simple-card.base';

/** A tile with a round picture, a title and a subtitle. The screen handles taps on its tag. */
@Component({
  selector: 'marlo-simple-card',
  imports: [MarloIconComponent],
  templateUrl: './marlo-simple-card.component.html',
  styleUrl: '../../../../common/src/lib/marlo-simple-card/marlo-simple-card.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloSimpleCardComponent extends SimpleCardBase {}
