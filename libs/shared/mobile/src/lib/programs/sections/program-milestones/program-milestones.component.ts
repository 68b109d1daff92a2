import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramMilestonesBaseComponent } from '@marlo/core/components/programs/sections/program-milestones.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgramMilestoneItemComponent } from '../program-milestone-item/program-milestone-item.component';

/** A tile for each milestone of the run. */
@Component({
  selector: 'program-milestones',
  imports: [ProgramMilestoneItemComponent, TranslationRootModule],
  template: `
    @if (milestonesWithProgress().length) {
      <h2 class="heading">{{ 'programs.title.milestones' | transloco }}</h2>
      <div class="tiles tiles--three">
        @for (pair of milestonesWithProgress(); track pair.milestone.id) {
          <program-milestone-item
            [programEntry]="programEntry()!"
            [milestone]="pair.milestone"
            [milestoneProgress]="pair.milestoneProgress"
            [period]="period()"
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
export class ProgramMilestonesComponent extends ProgramMilestonesBaseComponent {}
