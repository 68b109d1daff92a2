import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramTitleSelectorBaseComponent } from '@marlo/core/components/programs/sections/program-title-selector.base';
import { ProgramTitleItemComponent } from '../program-title-item/program-title-item.component';

/** The titles, from the lowest up. */
@Component({
  selector: 'program-titles',
  imports: [ProgramTitleItemComponent],
  template: `
    @if (programTitleAchievements().length) {
      <div class="list">
        @for (title of programTitleAchievements(); track $index) {
          <program-title-item
            [titleAchievement]="title"
            [isHighestTitle]="!!title.name && title.name === highestTitleAchievement()"
            [achievedDateFormat]="PeriodAchievedDateFormat"
          />
        }
      </div>
    }
  `,
  styles: `
    @use 'list-row';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramTitlesComponent extends ProgramTitleSelectorBaseComponent {}
