/*
 * Checks the icons and titles of task kinds against the English texts, with firms that use their
 * own wording and with ids that end up with the general one.
 */
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { TaskType, TaskTypeGroupingName } from '../../constants/task-types';
import { TaskLabel } from './task-label';

describe('TaskLabel', () => {
  beforeEach(loadEnglishTexts);

  // `OrvbodyCheckIn45` gets its icon by prefix, and the rows with `connect` have no entry in the
  // icon table and show the default.
  it.each([
    [TaskType.Reachout, 'reachout'],
    [TaskType.Reconnect120, 'reconnect'],
    [TaskType.Reconnect120NoUpcoming, 'connect'],
    [TaskType.OrvbodyCheckIn45, 'bicep'],
    [TaskTypeGroupingName.Orvbody, 'bicep'],
    [TaskTypeGroupingName.FirstMonth, 'first-month'],
    [TaskType.CampaignReachout, 'connect'],
  ])('gives %s its icon', (kind, icon) => {
    expect(TaskLabel.getTaskIcon(kind, 'aubrel')).toBe(icon);
    expect(TaskLabel.getTaskIcon(kind)).toBe(icon);
  });

  // The last two ids lead to the general wording. Both ways to the title must agree, in the
  // singular and the plural.
  it.each([
    ['sorvane', 'Upcoming autoship', 'Upcoming autoships'],
    ['quenby', 'Subscribe & Save order', 'Subscribe & Save orders'],
    ['demo_nobody_knows_it', 'Upcoming order', 'Upcoming orders'],
    ['', 'Upcoming order', 'Upcoming orders'],
  ])('calls the upcoming order of "%s" by its name', (id, one, several) => {
    expect(TaskLabel.getUpcomingOrderTitle(id)).toBe(one);
    expect(TaskLabel.getTaskActivityTitle(TaskType.UpcomingOrder, id)).toBe(one);
    expect(TaskLabel.getTaskActivityTitle(TaskType.UpcomingOrder, id, true)).toBe(several);
  });

  it('takes the name that the firm gives a kind', () => {
    expect(TaskLabel.getTaskActivityTitle(TaskType.BoxOpening, 'garnock')).toBe('Unboxing');
    expect(TaskLabel.getTaskActivityTitle(TaskType.BoxOpening, 'aubrel', true)).toBe('Box openings');
  });

  // Walks through the enums themselves, so a new kind or group without an English title fails
  // here.
  it('has a title for every kind and group, and none for anything else', () => {
    const kinds = [...Object.values(TaskType), ...Object.values(TaskTypeGroupingName)];
    expect(kinds.filter(kind => !TaskLabel.getTaskActivityTitle(kind))).toEqual([]);
    expect(TaskLabel.getTaskActivityTitle('no_such_kind')).toBe('');
  });
});
