import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramRequirementsBaseComponent } from '@marlo/core/components/programs/sections/program-requirements.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgramRequirementsItemComponent } from '../program-requirements-item/program-requirements-item.component';

/** A ring for each requirement. */
@Component({
  selector: 'program-requirements',
  imports: [ProgramRequirementsItemComponent, TranslationRootModule],
  template: `
    @if (programRequirements().length) {
      <h2 class="heading">{{ 'programs.title.program_requirements' | transloco }}</h2>
      <div class="tiles tiles--filled">
        @for (requirement of programRequirements(); track $index) {
          <program-requirements-item [programRequirement]="requirement" />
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
export class ProgramRequirementsComponent extends ProgramRequirementsBaseComponent {}
