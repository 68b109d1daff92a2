import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { PrimaryButtonComponent } from '../../common/primary-button/primary-button.component';
import { openProspects } from '../../prospects/prospects-modal/open-prospects';
import { MarloModalService } from '../../services/marlo-modal.service';

/** The day's work is done: a congratulation, and where to go on for those who want more. */
@Component({
  selector: 'completed-state',
  imports: [PrimaryButtonComponent, TranslationRootModule],
  templateUrl: './completed-state.component.html',
  styleUrl: './completed-state.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompletedStateComponent {
  private readonly modalService = inject(MarloModalService);

  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);

  // TODO(ListsPage): both shortcuts first ask the router for "/app/lists", without waiting for it
  goToCustomerCare(): void {
    void this.modalService.open(() =>
      import('../../daily/customer-care-modal/customer-care-modal.component').then(m => m.CustomerCareModalComponent),
    );
  }

  goToProspects(): void {
    openProspects(this.modalService);
  }
}
