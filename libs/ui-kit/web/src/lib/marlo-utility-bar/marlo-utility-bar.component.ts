import { ChangeDetectionStrategy, Component } from '@angular/core';

/** A strip for the small commands and figures above a list. */
@Component({
  selector: 'marlo-utility-bar',
  template: `<div class="component"><ng-content /></div>`,
  styleUrl: './marlo-utility-bar.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloUtilityBarComponent {}
