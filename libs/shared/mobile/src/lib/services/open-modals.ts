import { DestroyRef, Injectable, NgZone, Type, inject, signal } from '@angular/core';
import type { ModalController } from '@ionic/angular/standalone';
import { dropStrayTaps } from './double-tap';

export type Modal = Awaited<ReturnType<ModalController['create']>>;

/** What the service needs to know of a modal to close back to it, or past it. */
export interface MarloMeta {
  /** Flows that end return to this modal. */
  isMilestone?: boolean;
  /** The contact whose modal this is. */
  contactId?: string;
}

export interface ModalEntry extends MarloMeta {
  modal: Modal;
  /** The modal service of the route group that opened it. */
  owner: object;
}

/** The modals of all route groups, which share one screen. For `MarloModalService` alone. */
@Injectable({ providedIn: 'root' })
export class OpenModals {
  private readonly stack = signal<readonly ModalEntry[]>([]);

  /** Bottom first. */
  readonly entries = this.stack.asReadonly();
  /** A tap is waiting for its modal's code. */
  readonly isLoading = signal(false);
  /** The contents that are on their way onto the screen. */
  readonly entering = new Set<Type<unknown>>();

  constructor() {
    inject(DestroyRef).onDestroy(inject(NgZone).runOutsideAngular(dropStrayTaps));
  }

  add(entry: ModalEntry): void {
    this.stack.update(entries => (entries.includes(entry) ? entries : [...entries, entry]));
  }

  /** Ionic leaves screen readers what stands behind: other modals, and the page too if the modal has no backdrop. */
  hideCovered(): void {
    const page = document.querySelector('ion-router-outlet');
    const layers = [...(page ? [page] : []), ...this.entries().map(({ modal }) => modal)];
    layers.forEach((layer, index) => (layer.ariaHidden = index < layers.length - 1 ? 'true' : null));
  }

  remove(modal: Modal | undefined): void {
    this.entering.delete(modal?.component as Type<unknown>);
    this.stack.update(entries => entries.filter(entry => entry.modal !== modal));
    this.hideCovered();
  }

  /** Of modals that close together, Ionic takes none for the last, and leaves the page hidden from screen readers. */
  releasePage(): void {
    if (!this.entries().length) {
      document.querySelector('ion-router-outlet')?.removeAttribute('aria-hidden');
      document.body.classList.remove('backdrop-no-scroll');
    }
  }
}
