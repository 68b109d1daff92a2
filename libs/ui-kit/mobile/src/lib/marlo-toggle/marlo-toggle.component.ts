import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MarkupDirective } from '@marlo/core/directives/markup.directive';
import { MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { ToggleBase } from '@marlo/ui-kit/marlo-toggle/marlo-toggle.base';

/** An on/off switch. */
@Component({
  selector: 'marlo-toggle',
  imports: [MarkupDirective],
  templateUrl: '../../../../common/src/lib/marlo-toggle/marlo-toggle.html',
  styleUrl: '../../../../common/src/lib/marlo-toggle/marlo-toggle.scss',
  providers: [MakeProvider(MarloToggleComponent)],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloToggleComponent extends ToggleBase {}
