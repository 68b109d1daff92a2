import { inject } from '@angular/core';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';

/** What the sheets for a new prospect and a new customer share. */
export abstract class AddPersonSheet {
  protected readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  protected abstract readonly isCustomer: boolean;

  goToAddProspectPhone(): void {
    void this.modalService.open(
      () =>
        import('../add-prospect-phone-modal/add-prospect-phone-modal.component').then(
          m => m.AddProspectPhoneModalComponent,
        ),
      { isCustomer: this.isCustomer },
      { showBackdrop: false, closeFirst: () => this.close() },
    );
  }

  close(): void {
    this.ownModal.dismiss();
  }
}
