import { defineCustomElement as defineOption } from '@ionic/core/components/ion-select-option.js';
import { defineCustomElement as defineSelect } from '@ionic/core/components/ion-select.js';

/** For a screen that places `ion-select`. Ionic's wrapper for Angular would bring 300 kB into the first load. */
export function defineIonSelect(): void {
  defineSelect();
  defineOption();
}
