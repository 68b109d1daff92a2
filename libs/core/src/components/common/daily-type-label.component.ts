import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { DailyTypeLabel } from '../../classes/tasks/daily-type-label';
import { DailyType } from '../../constants/user-enums';

/** How much the user wants to do each day. */
@Component({
  selector: 'daily-type-label',
  template: `{{ label() }}`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DailyTypeLabelComponent {
  readonly dailyType = input<DailyType | null>();

  private readonly texts = toSignal(inject(TranslocoService).selectTranslation());

  protected readonly label = computed(() => {
    this.texts();
    return DailyTypeLabel.getDailyTypeLabel(this.dailyType());
  });
}
