import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoDecimalPipe } from '@jsverse/transloco-locale';
import { EditProgramGoalsModalBaseComponent } from '@marlo/core/components/programs/edit-program-goals-modal.base';
import { NumberFieldDirective } from '@marlo/core/directives/number-field.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { exampleAmount } from '@marlo/core/utils/numbers';
import { LoadStatusComponent } from '../../common/load-status/load-status.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { OwnModal } from '../../services/own-modal';

/** Where the user sets what to collect in each month. */
@Component({
  selector: 'edit-program-goals-modal',
  imports: [
    FormsModule,
    LoadStatusComponent,
    ModalLayoutComponent,
    NumberFieldDirective,
    TranslationRootModule,
    TranslocoDecimalPipe,
  ],
  providers: [OwnModal],
  templateUrl: './edit-program-goals-modal.component.html',
  styleUrl: './edit-program-goals-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EditProgramGoalsModalComponent extends EditProgramGoalsModalBaseComponent {
  protected readonly exampleAmount = exampleAmount;
  private readonly ownModal = inject(OwnModal);

  dismissModal(): void {
    this.ownModal.dismiss();
  }
}
