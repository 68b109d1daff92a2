import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgramsFacade } from '@marlo/core/store/facades/programs.facade';
import { LoadStatusComponent } from '../../common/load-status/load-status.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ProgramListComponent } from '../program-list/program-list.component';

/** The way into the firm's incentive programmes. */
@Component({
  selector: 'programs-list-modal',
  imports: [LoadStatusComponent, ModalLayoutComponent, ProgramListComponent, TranslationRootModule],
  template: `
    <modal-layout [title]="'programs' | transloco">
      <!-- without the entries, a programme under way would offer to be started again -->
      @if (status() === 'loaded') {
        <program-list />
      } @else {
        <load-status
          [status]="status()"
          [message]="'loading_programs' | transloco"
          [failure]="'program-list.message.not_loaded' | transloco"
          (tryAgain)="load()"
        />
      }
    </modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramsListModalComponent {
  private readonly programsFacade = inject(ProgramsFacade);

  /** Without the entries, a programme under way would offer to be started again. */
  protected readonly status = toSignal(this.programsFacade.programListStatus$);

  protected load(): void {
    this.programsFacade.loadLatestProgramsOrAll();
    this.programsFacade.loadLatestProgramEntriesOrAll();
  }
}
