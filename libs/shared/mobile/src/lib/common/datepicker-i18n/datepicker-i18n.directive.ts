import { Directive, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { dayjs, formatDay } from '@marlo/core/utils/dates';
import { appLocale } from '@marlo/core/utils/app-locale';
import { map, timer } from 'rxjs';

/** A January that begins on a Sunday. */
const FIRST_DAY = new Date(2023, 0, 1);

function names(count: number, unit: 'day' | 'month', format: string): string {
  return Array.from({ length: count }, (_, index) => formatDay(dayjs(FIRST_DAY).add(index, unit), format)).join(',');
}

/** Lets an `ion-datetime` speak the language that the app has when it appears, rather than the phone's. */
@Directive({
  selector: '[i18nDatetime]',
  host: {
    '[attr.cancel-text]': 'buttons().cancel',
    '[attr.done-text]': 'buttons().done',
    '[attr.locale]': 'locale',
    '[attr.day-names]': 'dayNames',
    '[attr.day-short-names]': 'dayShortNames',
    '[attr.month-names]': 'monthNames',
    '[attr.month-short-names]': 'monthShortNames',
  },
})
export class DatepickerI18nDirective {
  private readonly transloco = inject(TranslocoService);

  protected readonly locale = appLocale();
  protected readonly dayNames = names(7, 'day', 'dddd');
  protected readonly dayShortNames = names(7, 'day', 'ddd');
  protected readonly monthNames = names(12, 'month', 'MMMM');
  protected readonly monthShortNames = names(12, 'month', 'MMM');
  /** Read once more, for texts that were just on their way. */
  protected readonly buttons = toSignal(timer(0).pipe(map(() => this.readButtons())), {
    initialValue: this.readButtons(),
  });

  private readButtons(): { cancel: string; done: string } {
    return { cancel: this.transloco.translate('cancel'), done: this.transloco.translate('ok') };
  }
}
