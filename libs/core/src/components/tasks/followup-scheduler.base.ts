import { Directive, computed, inject, input, linkedSignal, output, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import type { Dayjs } from 'dayjs';
import { Contact } from '../../classes/contacts/contact';
import { TaskType } from '../../constants/task-types';
import { ContactService } from '../../services/contacts/contact.service';
import { isToday } from '../../utils/calendar-day';
import { dayjs, formatDay } from '../../utils/dates';
import { dateRandom } from '../../utils/random';
import { ScheduledType } from './scheduled-type';

/** Spread over some days, so that one morning's follow-ups don't all come back on the same day. */
const around = (moment: Dayjs, days: number) => dateRandom(moment.subtract(days, 'day'), moment.add(days, 'day'));

const PRESETS: Partial<Record<ScheduledType, (now: Dayjs) => Date>> = {
  [ScheduledType.Today]: now => now.toDate(),
  [ScheduledType.Tomorrow]: now => now.add(1, 'day').toDate(),
  [ScheduledType.TwoDays]: now => now.add(2, 'day').toDate(),
  [ScheduledType.NextWeek]: now => around(now.add(1, 'week'), 2),
  [ScheduledType.TwoWeeks]: now => now.add(2, 'week').toDate(),
  [ScheduledType.NextMonth]: now => around(now.add(1, 'month'), 5),
  [ScheduledType.ThreeMonths]: now => now.add(3, 'month').toDate(),
};

/** Turns the choices of the date pad into dates. It saves nothing: that is up to its host. */
@Directive()
export abstract class FollowupSchedulerBaseComponent {
  protected readonly contactService = inject(ContactService);
  private readonly transloco = inject(TranslocoService);

  readonly contact = input<Contact | null>();
  readonly taskType = input<TaskType | null>();
  readonly showPrompt = input(true);
  readonly showNotInterested = input(true);
  readonly showMaybeLater = input(true);
  /** An existing task is moved. */
  readonly snooze = input(false);
  readonly showAlreadyDone = input(false);
  readonly showBackButton = input(true);
  readonly customOverlay = input(false);
  /** What the host saves until the user chooses. */
  readonly preselected = input<ScheduledType>();
  // eslint-disable-next-line @angular-eslint/no-input-rename -- no model: a picked day closes the calendar unannounced
  readonly opensCustomDate = input(false, { alias: 'showCustomDate' });

  /** Null for `NoDate` only, which the pad doesn't offer. */
  readonly dateModelChange = output<Date>();
  readonly notInterested = output<void>();
  readonly maybeLater = output<void>();
  readonly campaignNotInterested = output<boolean>();
  readonly alreadyDoneChange = output<void>();
  readonly showCustomDateChange = output<boolean>();

  readonly selected = linkedSignal(this.preselected);
  readonly dateModel = signal<Date | null | undefined>(undefined);
  readonly showCustomDate = linkedSignal(this.opensCustomDate);
  readonly showAlreadyDoneCustomDate = signal(false);
  /** The last choice was "already done", or a day of its calendar. */
  readonly isAlreadyDone = signal(false);
  /** What a save would store: "already done" counts before its day is picked. */
  readonly highlighted = computed(() => (this.isAlreadyDone() ? ScheduledType.AlreadyDoneDate : this.selected()));
  readonly scheduledMessage = computed(() =>
    this.highlighted() === this.selected() ? this.getScheduledMessage(this.selected(), this.dateModel()) : null,
  );

  readonly dateCutoff = { year: dayjs().year(), month: dayjs().month() + 1, day: dayjs().date() };
  protected readonly taskTypes = TaskType;
  protected readonly scheduledType = ScheduledType;

  select(type: ScheduledType): void {
    this.selected.set(type);
    this.isAlreadyDone.set(type === ScheduledType.AlreadyDoneDate);
    if (type !== ScheduledType.CustomDate && type !== ScheduledType.AlreadyDoneDate) {
      this.dateModel.set(this.setDate() ?? null);
    }
    this.showCustomDate.set(false);
    this.dateModelChange.emit(this.dateModel()!);
  }

  /** The date of the selected preset. */
  setDate(): Date | undefined {
    this.showCustomDate.set(false);
    const type = this.selected();
    return type && PRESETS[type]?.(dayjs());
  }

  getScheduledMessage(type: ScheduledType | undefined, date: Date | null | undefined): string | null {
    // a picked day is its midnight, which today was hours ago
    if (!date || type === ScheduledType.Today || type === ScheduledType.NoDate || isToday(date)) {
      return null;
    }
    const day = dayjs(date).startOf('day');
    return this.transloco.translate('scheduler.message.next-task', {
      fromNow: day.from(dayjs().startOf('day')),
      date: formatDay(day, 'MMM Do'),
    });
  }

  datePickerSelect(date: Date): void {
    this.dateModel.set(date);
    this.select(ScheduledType.CustomDate);
  }

  alreadyDoneDatePickerSelect(date: Date): void {
    this.dateModel.set(date);
    this.select(ScheduledType.AlreadyDoneDate);
  }

  alreadyDoneSelectDate(): void {
    this.isAlreadyDone.set(true);
    this.alreadyDoneChange.emit();
    this.showAlreadyDoneCustomDate.set(true);
  }

  handleShowCustomDatepicker(show: boolean): void {
    this.showCustomDate.set(show);
    this.showCustomDateChange.emit(show);
  }

  /** Back to the list with nothing chosen, for a host that asks for a second date. */
  reset(): void {
    this.selected.set(undefined);
    this.dateModel.set(undefined);
    this.isAlreadyDone.set(false);
    this.showCustomDate.set(false);
    this.showAlreadyDoneCustomDate.set(false);
  }
}
