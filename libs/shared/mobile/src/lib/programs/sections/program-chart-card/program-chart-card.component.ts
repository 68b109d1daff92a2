/*
 * Frames whatever chart a parent projects into it, under a header with the unit and a button for
 * editing goals. The header stays while loading; only the body switches between the spinner and
 * the projected content. The same optional entry decides both whether the title has text and
 * whether the button does anything.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ProgramEntry } from '@marlo/core/classes/programs/program-entry';
import { CoreModule } from '@marlo/core/modules/core.module';
import { SpinnerSize, SpinnerType } from '@marlo/ui-kit/marlo-loader-spinner/marlo-loader-spinner.enums';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { MarloModalService } from '../../../services/marlo-modal.service';

/** The frame of a chart of goals and progress: its unit, and the way to the goals. */
@Component({
  selector: 'program-chart-card',
  imports: [CoreModule, UiKitMobileModule],
  template: `
    <header>
      <h2 class="card__title">{{ programEntry() ? (unit() | transloco | capitalize) : '' }}</h2>
      <button type="button" (click)="openEditProgramGoalsModal()">{{ 'programs.title.edit_goals' | transloco }}</button>
    </header>
    @if (isLoading()) {
      <marlo-loader-spinner [type]="spinnerType" [size]="spinnerSize" />
    } @else {
      <ng-content />
    }
  `,
  styleUrl: './program-chart-card.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramChartCardComponent {
  private readonly modalService = inject(MarloModalService);

  /**
   * May be undefined: the title is then blank, and a press on the button, which is still drawn,
   * has no effect.
   */
  readonly programEntry = input<ProgramEntry>();
  /** A text key. */
  readonly unit = input.required<string>();
  /**
   * Hides the projected chart but doesn't keep the parent from creating it, as Angular
   * instantiates projected content regardless.
   */
  readonly isLoading = input(false);

  protected readonly spinnerType = SpinnerType.Blank;
  protected readonly spinnerSize = SpinnerSize.Medium;

  openEditProgramGoalsModal(): void {
    const programEntry = this.programEntry();
    if (programEntry) {
      // The modal component is handed over as a loader, so its code is imported only when that
      // function runs.
      void this.modalService.open(
        () =>
          import('../../edit-program-goals-modal/edit-program-goals-modal.component').then(
            m => m.EditProgramGoalsModalComponent,
          ),
        { programEntry },
      );
    }
  }
}
