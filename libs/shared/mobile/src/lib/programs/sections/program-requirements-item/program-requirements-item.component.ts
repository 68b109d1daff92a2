/*
 * Shows one requirement as a ring of done against total, with its title, description and target.
 * Name and description arrive as text keys. Transloco by default gives back the key itself when it
 * has no translation, so the template compares the two and leaves the description out when they
 * are equal, rather than show a raw key.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { TranslocoDecimalPipe } from '@jsverse/transloco-locale';
import { ProgramRequirementItemBaseComponent } from '@marlo/core/components/programs/sections/program-requirements.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { textOrName } from '@marlo/core/services/locale/text-or-name';
import { ProgressCircleComponent } from '../../../common/progress-circle/progress-circle.component';

/** How much of one requirement is done. */
@Component({
  selector: 'program-requirements-item',
  imports: [ProgressCircleComponent, TranslationRootModule, TranslocoDecimalPipe],
  template: `
    @let requirement = programRequirement();
    <div class="tile">
      <progress-circle
        width="75px"
        height="75px"
        isThinBorder
        inlineProgress
        hideDenominator
        [done]="requirement.done"
        [total]="requirement.total"
      />
      <p class="tile__title">{{ title() }}</p>
      @let description = requirement.description | transloco;
      @if (description !== requirement.description) {
        <p class="quiet">{{ description }}</p>
      }
      <p class="state target">
        {{ 'programs.message.target' | transloco: { num: requirement.total | translocoDecimal } }}
      </p>
    </div>
  `,
  styles: `
    @use 'program-tiles';

    .target {
      margin-top: auto;
      font-weight: var(--font-weight-medium);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramRequirementsItemComponent extends ProgramRequirementItemBaseComponent {
  /**
   * The fallback is the last part but one of the dotted key: the example below splits into five
   * parts and yields "ec_legs". A name without a dot has no such part, so the fallback is then an
   * empty string.
   */
  protected readonly title = computed(() => {
    const { name } = this.programRequirement();
    // "programs.drive.requirements.ec_legs.name"
    return textOrName(name, name.split('.').at(-2) ?? '');
  });
}
