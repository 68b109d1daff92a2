import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Observable, filter, firstValueFrom, interval, race, timer } from 'rxjs';
import { WriteQueue } from './changes/write-queue';
import { StorageSyncFacade } from './facades/storage-sync.facade';
import { isSaving } from './storage/storage-sync';

const PATIENCE_MS = 3000;
const LOOK_AGAIN_MS = 20;

const atMostAWhile = (end$: Observable<unknown>) => firstValueFrom(race(end$, timer(PATIENCE_MS)));

/** Starts the app anew, which is the only way between the demo data and the user's own. */
@Injectable({ providedIn: 'root' })
export class RestartService {
  private readonly document = inject(DOCUMENT);
  private readonly storageSyncFacade = inject(StorageSyncFacade);
  private readonly writeQueue = inject(WriteQueue);

  /** A new start cuts every request off: running writes may answer first, and the state is saved. */
  async restartAt(path: string): Promise<void> {
    await atMostAWhile(this.writeQueue.idle$);
    this.storageSyncFacade.manualSaveState();
    await atMostAWhile(interval(LOOK_AGAIN_MS).pipe(filter(() => !isSaving())));
    this.document.location.replace(path);
  }
}
