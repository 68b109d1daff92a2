import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { PrimaryButtonComponent } from '../../../common/primary-button/primary-button.component';
import { openCustomerCare } from '../../../daily/customer-care-modal/open-customer-care';
import { openProspects } from '../../../prospects/prospects-modal/open-prospects';
import { MarloModalService } from '../../../services/marlo-modal.service';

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
  private readonly router = inject(Router);

  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);

  goToCustomerCare(): void {
    void this.router.navigate(['/app/lists']);
    openCustomerCare(this.modalService);
  }

  goToProspects(): void {
    void this.router.navigate(['/app/lists']);
    openProspects(this.modalService);
  }
}
