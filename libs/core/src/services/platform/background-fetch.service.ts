import { Injectable, NgZone, inject } from '@angular/core';
import { PlatformService } from './platform.service';

export interface BackgroundFetchHandlers {
  /** The phone grants the app a little time in the background. */
  onEvent(taskId: string): void;
  /** That time is up. */
  onTimeout(taskId: string): void;
}

const importPlugin = () => import('@transistorsoft/capacitor-background-fetch');

/** The phone wakes the app now and then; a browser never does. */
@Injectable({ providedIn: 'root' })
export class BackgroundFetchService {
  private readonly platform = inject(PlatformService);
  private readonly zone = inject(NgZone);
  /** Finishing a task twice can crash the app. */
  private readonly openTasks = new Set<string>();
  private handlers?: BackgroundFetchHandlers;

  /** The phone is told once; a later call only replaces the handlers. */
  async configure(minimumMinutes: number, handlers: BackgroundFetchHandlers): Promise<void> {
    const isFirst = !this.handlers;
    this.handlers = handlers;
    if (!isFirst || !this.platform.isNative) {
      return;
    }
    try {
      await this.platform.ready();
      const { BackgroundFetch } = await importPlugin();
      const status = await BackgroundFetch.configure(
        { minimumFetchInterval: minimumMinutes },
        taskId => {
          this.openTasks.add(taskId);
          this.zone.run(() => this.handlers?.onEvent(taskId));
        },
        taskId => this.zone.run(() => this.handlers?.onTimeout(taskId)),
      );
      console.log(`[BackgroundFetch] configure, status: ${status}`);
    } catch (error) {
      console.warn(error);
    }
  }

  finish(taskId: string): void {
    if (this.openTasks.delete(taskId)) {
      importPlugin()
        .then(({ BackgroundFetch }) => BackgroundFetch.finish(taskId))
        .catch((error: unknown) => console.warn(error));
    }
  }
}
