import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramTile } from '@marlo/core/classes/programs/program-entry';
import { ProgramListTabs, ProgramsListBaseComponent } from '@marlo/core/components/programs/programs-list.base';
import { CoreModule } from '@marlo/core/modules/core.module';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { UntilLoadedComponent } from '../../common/until-loaded/until-loaded.component';
import { ProgramItemComponent } from '../program-item/program-item.component';

/** The programmes, under three tabs. */
@Component({
  selector: 'program-list',
  imports: [CoreModule, EmptyStateComponent, ProgramItemComponent, UiKitMobileModule, UntilLoadedComponent],
  template: `
    <marlo-tabs>
      @for (tab of tabs; track tab.value) {
        <marlo-tab
          [title]="tab.title | transloco"
          [active]="selectedTab() === tab.value"
          (onClick)="setTab(tab.value)"
        />
      }
    </marlo-tabs>
    @for (tile of tiles(); track keyOf(tile)) {
      <program-item [program]="tile.program" [programEntry]="tile.programEntry" />
    } @empty {
      <until-loaded [status]="status()" [failure]="'program-list.message.not_loaded' | transloco">
        <empty-state [text]="'program-list.message.empty' | transloco">
          <img alt="" width="240" height="180" [src]="emptyPicture" />
        </empty-state>
      </until-loaded>
    }
  `,
  styleUrl: './program-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramListComponent extends ProgramsListBaseComponent {
  protected readonly tabs = [
    { value: ProgramListTabs.ELIGIBLE, title: 'eligible' },
    { value: ProgramListTabs.COMPLETED, title: 'completed' },
    { value: ProgramListTabs.ALL, title: 'all' },
  ];

  /** Tiles are made anew with every change of the store, and a row that waits for its start has to stay. */
  protected keyOf({ program, programEntry }: ProgramTile): string {
    return `${program.id}/${programEntry?.id ?? ''}`;
  }
}
