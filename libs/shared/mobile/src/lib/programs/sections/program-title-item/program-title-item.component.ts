import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TitleAchievement } from '@marlo/core/components/programs/sections/program-title-selector.base';
import { CoreModule } from '@marlo/core/modules/core.module';
import { textOrName } from '@marlo/core/services/locale/text-or-name';
import { formatByPipePattern } from '@marlo/core/services/programs/program-months';

/** By the title's milestone: the picture, and what is written on it in every language. */
const EMBLEMS: Partial<Record<string, { picture: string; label: string }>> = {
  level_1_ec: { picture: 'vq-consultant', label: 'LI' },
  level_2_ec: { picture: 'vq-consultant', label: 'LII' },
  level_3_ec: { picture: 'vq-consultant', label: 'LIII' },
  level_4_ec: { picture: 'vq-consultant', label: 'LIV' },
  level_5_ec: { picture: 'vq-consultant', label: 'LV' },
  premier_ec: { picture: 'vq-elite', label: 'PREMIER' },
  elite_ec: { picture: 'vq-elite', label: 'ELITE' },
  vqx: { picture: 'vq-VQx', label: '' },
};

/** One title: its emblem, when it was reached, and its rewards. */
@Component({
  selector: 'program-title-item',
  imports: [CoreModule],
  template: `
    @let title = titleAchievement();
    <div class="list-row" [class.list-row--selected]="isHighestTitle()">
      <span class="title-emblem" aria-hidden="true" [class.reached]="title.achievedDate">
        @if (emblem(); as emblem) {
          <img class="emblem" alt="" [src]="emblem.image" />
          <span>{{ emblem.label }}</span>
        }
      </span>
      <div class="list-row__text">
        <h2 class="tile__title">
          {{ name() }}
          @if (isHighestTitle()) {
            - {{ 'programs.title_advancement.milestone.highest_title' | transloco }}
          }
        </h2>
        <p class="state" [class.state--achieved]="title.achievedDate">{{ date() || ('not_achieved' | transloco) }}</p>
        <p class="quiet">{{ 'reward' | transloco }}: {{ title.rewards }}</p>
      </div>
    </div>
  `,
  styleUrl: './program-title-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramTitleItemComponent {
  readonly titleAchievement = input.required<TitleAchievement>();
  readonly isHighestTitle = input(false);
  /** A pattern of Angular's date pipe. */
  readonly achievedDateFormat = input<string>();

  protected readonly name = computed(() => {
    const { name } = this.titleAchievement();
    return textOrName(`programs.title_advancement.milestone.${name}`, name);
  });
  protected readonly date = computed(() =>
    formatByPipePattern(this.titleAchievement().achievedDate, this.achievedDateFormat()),
  );
  protected readonly emblem = computed(() => {
    const { name, achievedDate } = this.titleAchievement();
    const emblem = EMBLEMS[name];
    return (
      emblem && { ...emblem, image: `/assets/img/programs/${emblem.picture}${achievedDate ? '' : '-outline'}.svg` }
    );
  });
}
