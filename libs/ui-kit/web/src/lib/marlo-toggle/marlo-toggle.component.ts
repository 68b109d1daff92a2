import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MarkupDirective } from '@marlo/core/directives/markup.directive';
import { MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { ToggleBase } from '@marlo/ui-kit-web/marlo-toggle/marlo-toggle.base';

/** An on/off switch. */
@Component({
  selector: 'marlo-toggle',
  imports: [MarkupDirective],
  templateUrl: '../../../../common/src/lib/marlo-toggle/marlo-toggle.html',
  styleUrls: ['../../../../common/src/lib/marlo-toggle/marlo-toggle.scss', './marlo-toggle.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [MakeProvider(MarloToggleComponent)],
  // without a difference, Angular gives it the id of its mobile twin, and each the other's styles
  host: { class: 'web' },
})
export class MarloToggleComponent extends ToggleBase {}
