import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgramsFacade } from '@marlo/core/store/facades/programs.facade';
import { LoaderComponent } from '../../common/loader/loader.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ProgramListComponent } from '../program-list/program-list.component';

/** The way into the firm's incentive programmes. */
@Component({
  selector: 'programs-list-modal',
  imports: [LoaderComponent, ModalLayoutComponent, ProgramListComponent, TranslationRootModule],
  template: `
    <modal-layout [title]="'programs' | transloco">
      @if (programsLoaded()) {
        <program-list />
      } @else {
        <loader [message]="'loading_programs' | transloco" />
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
  protected readonly programsLoaded = toSignal(inject(ProgramsFacade).programsLoaded$);
}
