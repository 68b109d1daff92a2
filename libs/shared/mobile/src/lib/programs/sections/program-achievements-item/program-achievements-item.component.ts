import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramAchievementItemBaseComponent } from '@marlo/core/components/programs/sections/program-achievements.base';
import { CoreModule } from '@marlo/core/modules/core.module';

/** Whether, and when, all milestones of one name were achieved. */
@Component({
  selector: 'program-achievements-item',
  imports: [CoreModule],
  template: `
    <div class="tile">
      <p class="tile__title">{{ programConfig()?.milestoneNames?.[name()] | transloco }}</p>
      <img
        class="emblem"
        alt="img"
        aria-hidden="true"
        [src]="isAchieved() ? '/assets/img/achievement.svg' : '/assets/img/not_achievement.svg'"
      />
      <p class="quiet">{{ programConfig()?.name | transloco }}</p>
      @if (isAchieved()) {
        <p class="state state--achieved">
          {{ (achievedDate() ? 'achieved_in_month' : 'achieved') | transloco: { month: achievedDate() } }}
        </p>
      } @else {
        <p class="state">{{ 'not_achieved' | transloco }}</p>
      }
    </div>
  `,
  styles: `
    @use 'program-tiles';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramAchievementsItemComponent extends ProgramAchievementItemBaseComponent {}
