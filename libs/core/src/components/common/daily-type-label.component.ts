/*
 * Turns a daily type into its label, worked out anew when the type changes.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { DailyTypeLabel } from '../../classes/tasks/daily-type-label';
import { DailyType } from '../../constants/user-enums';
import { languageArrivals } from '../../services/locale/message-transpiler';

/** How much the user wants to do each day. */
@Component({
  selector: 'daily-type-label',
  template: `{{ label() }}`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DailyTypeLabelComponent {
  readonly dailyType = input<DailyType | null>();

  protected readonly label = computed(() => {
    // The result is not used: any signal read in this call becomes a dependency of the label,
    // which can then change without a new dailyType.
    languageArrivals();
    return DailyTypeLabel.getDailyTypeLabel(this.dailyType());
  });
}
