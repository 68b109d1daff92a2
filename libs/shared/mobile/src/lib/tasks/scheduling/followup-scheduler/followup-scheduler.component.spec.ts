import { Contact } from '@marlo/core/classes/contacts/contact';
import { TaskType } from '@marlo/core/constants/task-types';
import { dayjs } from '@marlo/core/utils/dates';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { inTimeZone } from '../../../../../../../../src/testing/time-zone';
import { TestBed } from '@angular/core/testing';
import { FollowupSchedulerComponent } from './followup-scheduler.component';

function show(inputs: Record<string, unknown> = {}, now = '2027-01-13T17:40') {
  vi.setSystemTime(new Date(now));
  const pad = render(FollowupSchedulerComponent, inputs);
  const dates: string[] = [];
  pad.instance.dateModelChange.subscribe(date => dates.push(dayjs(date).format('YYYY-MM-DD HH:mm')));
  const pick = (day: number) => {
    pad.element.querySelector<HTMLElement>(`.ngb-dp-day[aria-label*="January ${day},"]`)!.click();
    pad.fixture.detectChanges();
  };
  const highlighted = () => pad.element.querySelector('[aria-pressed=true]')?.textContent.trim();
  return { ...pad, dates, pick, highlighted };
}

describe('the date pad', () => {
  beforeEach(() => TestBed.configureTestingModule({ providers: [provideWholeStore([])] }));
  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  describe.each(['America/Los_Angeles', 'Europe/Berlin'])('in %s', zone => {
    it.each([
      ['Today', 0, '2027-01-31 17:40'],
      ['Tomorrow', 0, '2027-02-01 17:40'],
      ['In 2 days', 0, '2027-02-02 17:40'],
      ['Next week', 0, '2027-02-05 17:40'],
      ['Next week', 1 - 1e-12, '2027-02-09 17:39'],
      ['In 2 weeks', 0, '2027-02-14 17:40'],
      ['Next month', 0, '2027-02-23 17:40'],
      ['Next month', 1 - 1e-12, '2027-03-05 17:39'],
      ['In 3 months', 0, '2027-04-30 17:40'],
    ])('makes "%s" with the draw %d into %s', (label, draw, date) =>
      inTimeZone(zone, () => {
        const pad = show({}, '2027-01-31T17:40');
        vi.spyOn(Math, 'random').mockReturnValue(draw);
        pad.tap(label);
        expect(pad.dates).toEqual([date]);
        expect(pad.highlighted()).toBe(label);
      }),
    );
  });

  it.each([
    [{}, ['Maybe later', 'Not interested', 'Choose a date']],
    [{ showMaybeLater: false, showNotInterested: false, showAlreadyDone: true }, ['Already done', 'Choose a date']],
    [{ taskType: TaskType.CampaignFollowup, snooze: true, showNotInterested: false }, ['Choose a date']],
    [
      { taskType: TaskType.CampaignFollowup, showMaybeLater: false },
      ['Not interested', 'Choose a date', 'Not interested in this list'],
    ],
  ])('with %j offers %j', (inputs, names) => {
    expect(show(inputs).buttonNames().slice(7)).toEqual(names);
  });

  it('takes a day from today on, and returns to the list with it', () => {
    const pad = show({ contact: new Contact({ first_name: '<i>Mei' }) });
    pad.tap('Choose a date');
    expect(pad.element.textContent).toContain('<i>Mei');
    pad.pick(12);
    pad.pick(13);
    expect(pad.dates).toEqual(['2027-01-13 00:00']);
    expect(pad.highlighted()).toContain('January 13');
    expect(pad.instance.scheduledMessage()).toBeNull();
    pad.instance.datePickerSelect(new Date(2027, 0, 14));
    expect(pad.instance.scheduledMessage()).toBe('Jan 14th, in a day');
  });

  it('takes a day up to today as already done, until another date is chosen', () => {
    const pad = show({ showAlreadyDone: true, taskType: TaskType.Followup });
    pad.tap('Already done');
    expect(pad.texts('.pad__prompt')).toEqual(['When is the follow‑up?']);
    pad.set({ taskType: TaskType.Reachout });
    expect(pad.texts('.pad__prompt')).toEqual([]);
    pad.pick(14);
    pad.pick(11);
    pad.tap('Back');
    expect(pad.dates).toEqual(['2027-01-11 00:00']);
    expect(pad.highlighted()).toContain('January 11');
    expect(pad.instance.scheduledMessage()).toBe('Jan 11th, 2 days ago');

    pad.tap('Tomorrow');
    expect(pad.instance.isAlreadyDone()).toBe(false);
    pad.tap('Already done');
    pad.tap('Back');
    expect(pad.highlighted()).toBe('Already done');
  });
});
