import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramStatusBaseComponent } from '@marlo/core/components/programs/program-status.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** A month's status, in a few words. */
@Component({
  selector: 'program-status',
  imports: [TranslationRootModule],
  template: `
    {{ programStatusDescription() | transloco: { days: programStatusDays(), month: programStatusMonth() } }}
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramStatusComponent extends ProgramStatusBaseComponent {}
