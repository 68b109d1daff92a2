/*
 * Checks the requests that the service sends and what its streams emit, with a test controller
 * standing in for the back end. Each test subscribes first, then answers the waiting requests by
 * hand, which lets it choose the order of the answers and make some fail. Nothing is emitted
 * before the answers are flushed, so values can be compared between two flushes.
 */
import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Observable } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { NUM_TASKS_IN_BULK_GROUP, TasksService } from './tasks.service';

const BASE = 'https://api.test/api/v1/7/tasks';
const user = new MarloUser({ pk: 7 });

describe('the tasks in the back end', () => {
  let service: TasksService;
  let http: HttpTestingController;

  const newTasks = (count: number, first = 0) =>
    Array.from({ length: count }, (_, index) => new Task({ id: `t${first + index}` }));
  // Subscribing is what sends the requests. The end is returned as a function because the state
  // changes after this returns; a plain value would stay at 'running'.
  const valuesOf = <T>(stream: Observable<T>) => {
    const values: T[] = [];
    let end = 'running';
    stream.subscribe({
      next: value => values.push(value),
      complete: () => (end = 'complete'),
      error: () => (end = 'error'),
    });
    return { values, end: () => end };
  };

  beforeEach(() => {
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    service = TestBed.inject(TasksService);
    http = TestBed.inject(HttpTestingController);
  });

  // Fails a test that leaves a request it did not expect, which is how the tests prove that no
  // further page or group was asked for.
  afterEach(() => http.verify());

  it('come in page order, whatever order the pages arrive in', () => {
    const { values } = valuesOf(service.listTasks(user));
    const page = (results: Task[]) => ({ count: 250, results });
    http.expectOne(`${BASE}-paginated`).flush(page(newTasks(100)));
    // The first answer's count of 250 at 100 a page makes three pages, so the other two are
    // requested together once it is in.
    const [second, third]: TestRequest[] = [2, 3].map(number => http.expectOne(`${BASE}-paginated?page=${number}`));
    third.flush(page(newTasks(50, 200)));
    // Page three has to wait for page two: the stream gives one complete list, not a list per
    // page.
    expect(values).toEqual([]);
    second.flush(page(newTasks(100, 100)));
    expect(values[0].map(({ id }) => id)).toEqual(newTasks(250).map(({ id }) => id));
    expect(values[0][249]).toBeInstanceOf(Task);
  });

  it('need one request when they fit on a page, also when there are none', () => {
    const { values } = valuesOf(service.listTasks(user));
    http.expectOne(`${BASE}-paginated`).flush({ count: 0, results: [] });
    expect(values).toEqual([[]]);
  });

  it('are sent with the id of a contact that a screen attached', () => {
    // The attached contact's id wins over the task's own contact_id, but in the request body
    // alone; the task passed in keeps 'old'.
    const task = new Task({ id: 't1', contact_id: 'old', contact: new Contact({ id: 'ann' }) });
    service.updateTask(task, user).subscribe();
    const { body } = http.expectOne(`${BASE}/t1`).request;
    expect(body).toMatchObject({ id: 't1', contact_id: 'ann' });
    expect(body).not.toHaveProperty('contact');
    expect(task.contact_id).toBe('old');
  });

  it('go in groups, one after the other, and stop at the first failure', () => {
    // 21 tasks make groups of 10, 10 and 1. The first group succeeds and gives one list; in the
    // second, one request is refused, so the last task is never sent.
    const { values, end } = valuesOf(service.bulkCreateTasks(newTasks(NUM_TASKS_IN_BULK_GROUP * 2 + 1), user));
    http.match(BASE).forEach((request, index) => request.flush({ id: `new${index}` }));
    expect(values.map(({ length }) => length)).toEqual([NUM_TASKS_IN_BULK_GROUP]);
    http
      .match(BASE)
      .forEach((request, index) =>
        request.flush({ id: index + 1 }, index ? {} : { status: 400, statusText: 'Bad Request' }),
      );
    expect([values.length, end()]).toEqual([1, 'error']);
  });

  it('need no request for empty lists', () => {
    // The third value lists the emissions: [[]] is one empty list, [] is a stream that completes
    // without emitting.
    const calls: [string, Observable<Task[]>, Task[][]][] = [
      ['create', service.createMultipleTasks([], user), [[]]],
      ['update', service.updateMultipleTasks([], user), [[]]],
      ['delete', service.deleteMultipleTasks([], user), [[]]],
      ['bulk create', service.bulkCreateTasks([], user), []],
      ['bulk update', service.bulkUpdateTasks([], user), [[]]],
      ['bulk delete', service.bulkDeleteTasks([], user), []],
    ];
    for (const [name, call, expected] of calls) {
      const { values, end } = valuesOf(call);
      expect([name, values, end()]).toEqual([name, expected, 'complete']);
    }
  });

  it('count as deleted when they are gone already, but not after any other refusal', () => {
    // Both deletions are under way before either is answered, so the refusal of one can't affect
    // the other.
    const [gone, refused] = newTasks(2).map(task => valuesOf(service.deleteTask(task, user)));
    http.expectOne(`${BASE}/t0`).flush(null, { status: 404, statusText: 'Not Found' });
    http.expectOne(`${BASE}/t1`).flush(null, { status: 500, statusText: 'Server Error' });
    expect([gone.values[0]?.id, refused.end()]).toEqual(['t0', 'error']);
  });
});
