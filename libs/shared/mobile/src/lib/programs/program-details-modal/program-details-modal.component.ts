import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { Program } from '@marlo/core/classes/programs/program';
import { ProgramEntry } from '@marlo/core/classes/programs/program-entry';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { getProgramConfig } from '@marlo/core/services/programs/program-rules';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ProgramDetailsComponent } from '../program-details/program-details.component';

/** A programme's description, also for those who have not started it. */
@Component({
  selector: 'program-details-modal',
  imports: [ModalLayoutComponent, ProgramDetailsComponent, TranslationRootModule],
  template: `
    <modal-layout [title]="name() | transloco" [text]="'programs.title.program_details' | transloco">
      <div class="screen"><program-details [program]="program()" [programEntry]="programEntry()" /></div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramDetailsModalComponent {
  readonly program = input.required<Program>();
  readonly programEntry = input<ProgramEntry>();

  protected readonly name = computed(
    () => getProgramConfig((this.programEntry()?.program ?? this.program()).name)?.name,
  );
}
