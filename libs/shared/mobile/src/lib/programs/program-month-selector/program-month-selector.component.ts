import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramMonthSelectorBaseComponent } from '@marlo/core/components/programs/program-month-selector.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgramStatusComponent } from '../program-status/program-status.component';

/** The phone's own drop-down, with each month's status. */
@Component({
  selector: 'program-month-selector',
  imports: [ProgramStatusComponent, TranslationRootModule],
  template: `
    <select
      #choice
      class="field__control"
      [attr.aria-label]="'programs.title.period' | transloco"
      (change)="selectMonth(choice.value)"
    >
      <option value="0">{{ 'programs.message.program_to_date' | transloco }}</option>
      @for (option of months(); track option.period) {
        <option [value]="option.period">
          {{ monthName(option) }} - <program-status [programMonth]="option.month" [programYear]="option.year" />
        </option>
      }
    </select>
  `,
  styles: `
    @use 'field';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramMonthSelectorComponent extends ProgramMonthSelectorBaseComponent {}
