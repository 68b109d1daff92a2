import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RisingStarBonusProgramBaseComponent } from '@marlo/core/components/programs/sections/rising-star-bonus-program.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { RisingStarTileComponent } from '../rising-star-tile/rising-star-tile.component';

/** A row for each title: the bonus for reaching it, and the one for holding it. */
@Component({
  selector: 'rising-star-program-overview',
  imports: [RisingStarTileComponent, TranslationRootModule],
  templateUrl: './rising-star-program-overview.component.html',
  styles: `
    @use 'program-tiles';

    :host {
      @include program-tiles.section;
    }

    // without its neighbour, the first tile keeps the row to itself
    rising-star-tile:first-child:nth-last-child(3) {
      grid-column: 1 / -1;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RisingStarProgramOverviewComponent extends RisingStarBonusProgramBaseComponent {}
