import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramAchievementsBaseComponent } from '@marlo/core/components/programs/sections/program-achievements.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgramAchievementsItemComponent } from '../program-achievements-item/program-achievements-item.component';

/** A card for each milestone name, such as each of three months. */
@Component({
  selector: 'program-achievements',
  imports: [ProgramAchievementsItemComponent, TranslationRootModule],
  template: `
    @if (achievements().length) {
      @if (!hideTitle()) {
        <h2 class="heading">{{ 'programs.title.program_achievements' | transloco }}</h2>
      }
      <div class="tiles tiles--filled">
        @for (achievement of achievements(); track achievement.name) {
          <program-achievements-item
            [programConfig]="programEntry()?.config"
            [name]="achievement.name"
            [milestoneProgress]="achievement.milestoneProgress"
          />
        }
      </div>
    }
  `,
  styles: `
    @use 'program-tiles';

    :host {
      @include program-tiles.section;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramAchievementsComponent extends ProgramAchievementsBaseComponent {}
