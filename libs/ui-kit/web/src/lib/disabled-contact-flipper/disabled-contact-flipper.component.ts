import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { MarloIconComponent } from '@marlo/ui-kit-web/marlo-icon/marlo-icon.component';

/** Stands in a row of cards for a contact that must not be shown. */
@Component({
  selector: 'disabled-contact-flipper',
  imports: [MarloIconComponent],
  template: `
    <div class="component">
      <marlo-icon class="component__icon" icon="user" color="text-primary" [size]="34" />
      <p class="component__type">{{ type() }}</p>
    </div>
  `,
  styleUrl: './disabled-contact-flipper.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DisabledContactFlipperComponent {
  readonly type = input<string>();
}
