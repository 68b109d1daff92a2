import { Injectable, signal } from '@angular/core';

const TOAST_MS = 2000;
/** A longer message is there until it can have been read. */
const MS_PER_LETTER = 50;

export interface ToastButton {
  text: string;
  /** The toast closes anyway. */
  handler?: () => void;
}

export interface Toast {
  message: string;
  buttons: readonly ToastButton[];
}

/** Short messages above everything else. `ToastsComponent` shows them. */
@Injectable({ providedIn: 'root' })
export class ToastService {
  private readonly shown = signal<readonly Toast[]>([]);

  /** The newest one last. */
  readonly toasts = this.shown.asReadonly();

  show(
    message: string,
    buttons: readonly ToastButton[] = [],
    duration = Math.max(TOAST_MS, message.length * MS_PER_LETTER),
  ): void {
    const toast = { message, buttons };
    // one tap may send several writes, and all fail for the same reason
    this.shown.update(toasts => [...toasts.filter(other => other.message !== message), toast]);
    setTimeout(() => this.close(toast), duration);
  }

  /** For a message that no longer holds. */
  withdraw(message: string): void {
    this.shown.update(toasts => toasts.filter(toast => toast.message !== message));
  }

  close(toast: Toast): void {
    this.shown.update(toasts => toasts.filter(other => other !== toast));
  }
}
