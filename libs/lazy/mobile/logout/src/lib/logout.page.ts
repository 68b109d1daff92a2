import { ChangeDetectionStrategy, Component, OnInit, inject } from '@angular/core';
import { MarloFacade } from '@marlo/core/store/facades/marlo.facade';
import { StorageSyncFacade } from '@marlo/core/store/facades/storage-sync.facade';
import { STORAGE_DATABASE } from '@marlo/core/store/storage/key-value-storage';
import { clearSavedState } from '@marlo/core/store/storage/storage-sync';
import { SkeletonTaskListComponent } from '@marlo/shared/common/skeleton-task-type-list/skeleton-task-type-list.component';

/** A storage that hangs holds up nobody; the next start drops what is left in it. */
const CLEARING_LIMIT_MS = 3000;

/** Every sign-out ends here: nothing of the user stays on the phone. */
@Component({
  selector: 'logout',
  imports: [SkeletonTaskListComponent],
  template: `<skeleton-task-type-list />`,
  styles: `
    :host {
      display: grid;
      place-content: center;
      background: var(--background-primary);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class LogoutPage implements OnInit {
  private readonly marloFacade = inject(MarloFacade);
  private readonly storageSyncFacade = inject(StorageSyncFacade);

  ngOnInit(): void {
    this.storageSyncFacade.resumeSave();
    // once the navigation that led here has ended
    setTimeout(() => void this.clearSessionAndRedirect());
  }

  private async clearSessionAndRedirect(): Promise<void> {
    this.marloFacade.logout();
    this.storageSyncFacade.pauseSave();
    await Promise.race([this.clearStorage(), new Promise(resolve => setTimeout(resolve, CLEARING_LIMIT_MS))]);
    // a fresh start leaves nothing in memory either
    location.replace('/login');
  }

  private async clearStorage(): Promise<void> {
    try {
      await clearSavedState();
      indexedDB.deleteDatabase(STORAGE_DATABASE);
    } catch (error) {
      console.error('Failed to clear storage.', error);
    }
  }
}
