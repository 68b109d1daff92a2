import { Directive, inject } from '@angular/core';
import { Router } from '@angular/router';
import { ShownPageBase } from '@marlo/core/components/common/shown-page.base';
import { openContactsModal } from '@marlo/shared/contacts/list/contacts-modal/open-contacts-modal';
import { MarloModalService, OpenOptions } from '@marlo/shared/services/marlo-modal.service';

/** A page that only opens what a link means. The modals stay when it has gone. */
@Directive({ host: { class: 'ion-page' } })
export abstract class DeeplinkBase extends ShownPageBase {
  protected readonly modalService = inject(MarloModalService);
  private readonly router = inject(Router);

  protected openContactsModal(): Promise<void> {
    return this.openOverMoreTab(options => openContactsModal(this.modalService, options));
  }

  /** Closing the modal then leaves the user on the more tab. */
  protected async openOverMoreTab(open: (options: OpenOptions) => Promise<unknown>): Promise<void> {
    await new Promise<void>(onShown => void open({ onShown }).finally(onShown));
    void this.router.navigate(['/app/more'], { replaceUrl: true });
  }
}
