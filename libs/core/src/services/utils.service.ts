import { DOCUMENT, Injectable, inject } from '@angular/core';
import { MLM } from '../constants/firms/mlm';
import { MLMS } from '../constants/firms/mlms';
import { splitArrays } from './split-arrays';

const NON_INTEGRATED = 'non-integrated';

/** Small operations that all layers share. */
@Injectable({ providedIn: 'root' })
export class UtilsService {
  private readonly body = inject(DOCUMENT).body;

  /** Gives the page the firm's looks; without a firm, takes every firm's looks away. */
  activateMLMTheme(mlm?: MLM | null): void {
    if (!mlm) {
      this.body.classList.remove(...MLMS.flatMap(({ themeClass }) => themeClass ?? []));
    } else if (mlm.integration && mlm.themeClass) {
      this.body.classList.remove(NON_INTEGRATED);
      this.body.classList.add(mlm.themeClass);
    } else {
      this.body.classList.add(NON_INTEGRATED);
    }
  }

  readonly splitArrays = splitArrays;
}
