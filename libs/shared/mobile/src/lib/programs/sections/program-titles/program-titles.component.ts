import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramTitleSelectorBaseComponent } from '@marlo/core/components/programs/sections/program-title-selector.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ProgramTitleItemComponent } from '../program-title-item/program-title-item.component';

/** The titles, from the lowest up. */
@Component({
  selector: 'program-titles',
  imports: [EmptyStateComponent, ProgramTitleItemComponent, TranslationRootModule],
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
    } @else {
      <empty-state icon="trophy" [text]="'programs.message.no_titles' | transloco" />
    }
  `,
  styles: `
    @use 'list-row';
    @use 'program-tiles';

    // what there is to say instead of titles stands in the middle
    :host {
      display: contents;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramTitlesComponent extends ProgramTitleSelectorBaseComponent {}
