import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
import { MarloIconComponent } from '../marlo-icon/marlo-icon.component';

/** A tile with a round picture, a title and a subtitle. The screen handles taps on its tag. */
@Component({
  selector: 'marlo-simple-card',
  imports: [MarloIconComponent],
  templateUrl: './marlo-simple-card.component.html',
  styleUrl: './marlo-simple-card.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloSimpleCardComponent {
  readonly title = input<string>();
  readonly subtitle = input<string>();
  readonly imageSrc = input<string>();
  readonly icon = input<string>();
  readonly fixedSize = input(true);

  readonly imageError = signal(false);
}
