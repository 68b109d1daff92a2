/*
 * Translates a daily type by its own value; null, undefined or an unlisted value gives an empty
 * label.
 */
import { translate } from '@jsverse/transloco';
import { DailyType } from '../../constants/user-enums';

export class DailyTypeLabel {
  static getDailyTypeLabel(dailyType: DailyType | null | undefined): string {
    return dailyType && Object.values(DailyType).includes(dailyType) ? translate(dailyType) : '';
  }
}
