import { Directive, inject } from '@angular/core';
import { Router } from '@angular/router';
import { ShownPageBase } from '@marlo/core/components/common/shown-page.base';

/** A page that only opens what a link means. The modals stay when it has gone. */
@Directive({ host: { class: 'ion-page' } })
export abstract class DeeplinkBase extends ShownPageBase {
  private readonly router = inject(Router);

  /** Closing the list then leaves the user on the more tab. */
  protected async openContactsModal(): Promise<void> {
    // TODO(ContactsModalComponent): present it, without inputs, and wait until it shows
    void this.router.navigate(['/app/more'], { replaceUrl: true });
  }
}
