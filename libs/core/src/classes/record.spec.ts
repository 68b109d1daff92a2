import { WidgetType } from '../constants/reports/widget-type';
import { Contact } from './contacts/contact';
import { Content } from './content/content';
import { MarloBaseClass } from './marlo-base-class';
import { MarloUser } from './user/marlo-user';
import { PartnerOrder } from './orders/partner-order';
import { asOriginal, changesOf, sending, withChanges, withNewestLists } from './record';
import { Campaign } from './tasks/campaign';
import { Task } from './tasks/task';
import { UserOrder } from './orders/user-order';
import { WidgetData } from './reports/widget-data';

describe('records', () => {
  it.each<[string, new (values?: never) => object]>([
    ['Contact', Contact],
    ['MarloUser', MarloUser],
    ['PartnerOrder', PartnerOrder],
    ['Task', Task],
    ['UserOrder', UserOrder],
  ])('%s takes nulls and unknown keys, and is made again from its stored form', (_, Record) => {
    const build = (values?: object) => new Record(values as never);
    const json = { id: 'a', tags: null, partner_data: null, order_date: null, country: null, new_on_the_server: [1] };
    const record = build(json);
    expect(record).toMatchObject({ id: 'a', new_on_the_server: [1], country: null });
    expect(build(JSON.parse(JSON.stringify(record)))).toEqual(record);
    expect(build()).toBeInstanceOf(Record);
  });

  it('takes a number for a text where people read one, and sends it only when it is changed', () => {
    const json = { id: 'a', first_name: 7, postal: 78701, phone_override: 5125550100, tags: [null, 2025], level: 2 };
    const contact = asOriginal(new Contact(json as never));
    expect(contact).toMatchObject({ first_name: '7', postal: '78701', phone_override: '5125550100', tags: ['2025'] });
    expect(changesOf(new Contact({ ...contact, level: 3 }))).toEqual({ id: 'a', level: 3 });
    expect(new Campaign({ geo_tags_include: [78701] } as never).geo_tags_include).toEqual(['78701']);
  });

  it('lets a null win over a default, and fills missing lists', () => {
    const contact = new Contact({ first_name: null, tags: null } as unknown as Partial<Contact>);
    expect(contact).toMatchObject({ first_name: null, last_name: '', tags: [], notes_field: [] });
  });

  it.each<[string, new (values?: never) => object, object]>([
    ['a getter', Content, { key: 'x', id: 1, content_type: 'user_content' }],
    ['a getter', Task, { dateAssigned: 'x', id: 'a' }],
    ['a method', PartnerOrder, { currency: 'EUR', id: 'a' }],
  ])('keep %s of %o whose name the back end gives to a field', (_, Record, json) => {
    const record = new Record(json as never);
    const own = new Record({ id: (json as { id: string }).id, content_type: 'user_content' } as never);
    const [name] = Object.keys(json) as (keyof typeof record)[];
    expect(record[name]).toEqual(own[name]);
    expect(record).toMatchObject({ id: (json as { id: string }).id });
  });

  it('leave out the gaps of a list, but not those among figures', () => {
    const values = { tags: [null, 'a'], steps: [{}, null], figures: [1, null, 2] };
    expect(new MarloBaseClass(values)).toEqual({ tags: ['a'], steps: [{}], figures: [1, null, 2] });
  });

  it('shares the elements of a list, but not the list', () => {
    const values = { list: [{ name: 'a' }] };
    const record = new MarloBaseClass(values) as typeof values;
    record.list[0].name = 'b';
    record.list.push({ name: 'c' });
    expect(values).toEqual({ list: [{ name: 'b' }] });
    expect(new MarloBaseClass()).toEqual({});
  });

  it('dates a task by when it was done, or is due', () => {
    const dates = { date_assigned: '2024-03-01', date_completed: '2024-03-04', date_assigned_timestamp: 86400 };
    const task = new Task(dates);
    expect(task.historyDate()).toBe('2024-03-01');
    expect(task.dateAssigned).toEqual(new Date('1970-01-02T00:00:00Z'));
    expect(new Task({ ...dates, completed: true }).historyDate()).toBe('2024-03-04');
    expect(new Task({ ...dates, date_assigned_timestamp: 0 }).dateAssigned).toBe('2024-03-01');
  });

  it('names the data of a widget by its months', () => {
    const months = { start_period_month: 1, start_period_year: 2024, end_period_month: 3, end_period_year: 2024 };
    expect(new WidgetData({ widgetType: WidgetType.Orders, ...months }).id).toBe('orders-1-2024-3-2024');
  });

  it('know what has been changed in a copy, however often it was copied', () => {
    const stored = asOriginal(
      new Task({ id: 'a', notes: 'old', date_assigned: '2026-01-01', date_assigned_timestamp: 9 }),
    );
    const edited = new Task({ ...new Task(stored), notes: 'new' });
    expect(changesOf(edited)).toEqual({ id: 'a', notes: 'new' });
    // the old timestamp would win on reading
    expect(changesOf(new Task({ ...stored, date_assigned: '2026-02-01' }))).toEqual({
      id: 'a',
      date_assigned: '2026-02-01',
      date_assigned_timestamp: null,
    });
    expect(changesOf(new Task({ ...stored, id: 'b' }))).toMatchObject({ id: 'b', notes: 'old' });

    const shown = withChanges(new Task({ id: 'a', notes: 'old', message: 'newer' }), changesOf(edited));
    expect(shown).toMatchObject({ notes: 'new', message: 'newer' });
    expect(changesOf(new Task({ ...shown, rank: 1 }))).toEqual({ id: 'a', rank: 1 });
  });

  it.each<[string[] | undefined, string[], string[] | undefined, object]>([
    [['a'], ['a', 'mine'], ['a', 'theirs'], { tags: ['a', 'mine', 'theirs'] }],
    [['a', 'b', 'c'], ['b', 'c'], ['a', 'b'], { tags: ['b'] }],
    [['a'], ['a'], ['a', 'theirs'], {}],
    [undefined, ['mine'], ['theirs'], { tags: ['mine', 'theirs'] }],
    [['a'], [], undefined, { tags: [] }],
  ])('lay a list of %j, changed to %j, over the newest one (%j)', (before, edited, newest, changes) => {
    const stored = asOriginal(new MarloBaseClass({ id: 1, tags: before }));
    const copy = new MarloBaseClass({ ...stored, tags: edited });
    expect(changesOf(withNewestLists(copy, new MarloBaseClass({ id: 1, tags: newest })))).toEqual({
      id: 1,
      ...changes,
    });
  });

  it('send a list as their form shows it, whatever has become of the save before', () => {
    const confirmed = asOriginal(new MarloBaseClass({ id: 1, tags: ['a', 'b'] }));
    const shown = withChanges(confirmed, { tags: ['b'] });
    const edited = new MarloBaseClass({ ...sending(shown, { tags: ['b'] }), tags: ['b', 'c'] });
    expect(changesOf(withNewestLists(edited, confirmed))).toEqual({ id: 1, tags: ['b', 'c'] });
  });
});
