import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramVQxAchievementBaseComponent } from '@marlo/core/components/programs/sections/program-vqx.base';
import { CoreModule } from '@marlo/core/modules/core.module';

/** The Circle's emblem, locked until it is won. */
@Component({
  selector: 'program-vqx-achievement',
  imports: [CoreModule],
  template: `
    @let isAchieved = program().isAchieved;
    <h2 class="heading">{{ 'programs.title.program_achievements' | transloco }}</h2>
    <div class="tile">
      <p class="tile__title">{{ program().name | transloco }}</p>
      <img
        class="emblem"
        alt="img"
        aria-hidden="true"
        [src]="isAchieved ? '/assets/img/programs/vq-VQx.svg' : '/assets/img/programs/vqx-circle-locked.svg'"
      />
      <p class="state" [class.state--achieved]="isAchieved">
        {{ (isAchieved ? 'achieved' : 'not_achieved') | transloco }}
      </p>
    </div>
  `,
  styles: `
    @use 'program-tiles';

    :host {
      @include program-tiles.section;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramVqxAchievementComponent extends ProgramVQxAchievementBaseComponent {}
