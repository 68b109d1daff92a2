import { Directive, output, signal } from '@angular/core';
import { MLM } from '../../constants/firms/mlm';
import { MLMS } from '../../constants/firms/mlms';

const MAX_MATCHES = 5;

/** Finds a firm that takes new users by the start of its name. */
@Directive()
export abstract class MLMPickerBaseComponent {
  readonly selectMLM = output<MLM>();
  /** The name as it was typed: no firm begins with it. */
  readonly selectOtherMLM = output<string>();

  readonly mlms = MLMS.filter(({ signupAllowed }) => signupAllowed);
  readonly mlmName = signal('');
  readonly filteredMLMS = signal<readonly MLM[]>([]);

  searchMLMs(event: Event): void {
    const start = (event.target as HTMLInputElement).value.trim().toLowerCase();
    const matches = start ? this.mlms.filter(({ name }) => name.toLowerCase().startsWith(start)) : [];
    this.filteredMLMS.set(matches.slice(0, MAX_MATCHES));
  }
}
