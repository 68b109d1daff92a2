import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslocoDecimalPipe } from '@jsverse/transloco-locale';
import { ProgramPsqvProgressBaseComponent } from '@marlo/core/components/programs/sections/program-psqv-progress.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgramBonusPieComponent } from '../program-bonus-pie/program-bonus-pie.component';

/** Bonuses earned; for a month also its PSQV, and what the next bonus takes. */
@Component({
  selector: 'program-psqv-progress',
  imports: [ProgramBonusPieComponent, TranslationRootModule, TranslocoDecimalPipe],
  templateUrl: './program-psqv-progress.component.html',
  styles: `
    @use 'program-tiles';

    :host {
      @include program-tiles.section;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramPsqvProgressComponent extends ProgramPsqvProgressBaseComponent {}
