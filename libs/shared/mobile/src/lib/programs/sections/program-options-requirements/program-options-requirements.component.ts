import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramOptionSelectorBaseComponent } from '@marlo/core/components/programs/sections/program-option-selector.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgramAchievementsComponent } from '../program-achievements/program-achievements.component';
import { ProgramRequirementsItemComponent } from '../program-requirements-item/program-requirements-item.component';

/** Both ways into the VQx Circle. Once the year is won, the months no longer matter. */
@Component({
  selector: 'program-options-requirements',
  imports: [ProgramAchievementsComponent, ProgramRequirementsItemComponent, TranslationRootModule],
  templateUrl: './program-options-requirements.component.html',
  styleUrl: './program-options-requirements.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramOptionsRequirementsComponent extends ProgramOptionSelectorBaseComponent {}
