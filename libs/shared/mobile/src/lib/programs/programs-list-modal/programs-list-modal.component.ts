import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgramsFacade } from '@marlo/core/store/facades/programs.facade';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { LoaderComponent } from '../../common/loader/loader.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ProgramListComponent } from '../program-list/program-list.component';

/** The way into the firm's incentive programmes. */
@Component({
  selector: 'programs-list-modal',
  imports: [EmptyStateComponent, LoaderComponent, ModalLayoutComponent, ProgramListComponent, TranslationRootModule],
  template: `
    <modal-layout [title]="'programs' | transloco">
      <!-- without the entries, a programme under way would offer to be started again -->
      @if (programsLoaded() && entriesLoaded()) {
        <program-list />
      } @else if (programsLoading() || entriesLoading() || !hasFailed()) {
        <loader [message]="'loading_programs' | transloco" />
      } @else {
        <empty-state
          role="alert"
          icon="alert-triangle"
          [title]="'program-list.message.not_loaded' | transloco"
          [buttonText]="'try_again' | transloco"
          (action)="load()"
        />
      }
    </modal-layout>
  `,
  styles: `
    loader {
      margin-block: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramsListModalComponent {
  private readonly programsFacade = inject(ProgramsFacade);

  protected readonly programsLoaded = toSignal(this.programsFacade.programsLoaded$);
  protected readonly programsLoading = toSignal(this.programsFacade.programsLoading$);
  protected readonly entriesLoaded = toSignal(this.programsFacade.programEntriesLoaded$);
  protected readonly entriesLoading = toSignal(this.programsFacade.programEntriesLoading$);
  /** Right after the start, the loads have yet to begin. */
  protected readonly hasFailed = toSignal(this.programsFacade.programListFailed$);

  protected load(): void {
    this.programsFacade.loadLatestProgramsOrAll();
    this.programsFacade.loadLatestProgramEntriesOrAll();
  }
}
