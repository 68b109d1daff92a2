import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { ConfigType, Dayjs } from 'dayjs';
import { dayjs } from '../utils/dates';

/** The moment as clocks in a time zone show it; for an unknown zone, as the phone's own does. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'amTz' })
export class TimezonePipe implements PipeTransform {
  transform(date: ConfigType, timezone: string | null | undefined): Dayjs {
    try {
      return dayjs(date).tz(timezone || undefined);
    } catch {
      return dayjs(date);
    }
  }
}
