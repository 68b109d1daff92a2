import { HttpBackend, HttpErrorResponse, HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Observable, defer, of, throwError } from 'rxjs';
import { filledIn, recordsFrom } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { TOKEN_OWNER_KEY } from '../../constants/authentication';
import { TaskType } from '../../constants/task-types';
import { refusedOf } from './bulk-write';
import { HELD_RECORDS, dayOf } from './creations';
import { MarloBaseService } from './marlo-base.service';

const MINUTE = 60_000;
const URL = 'https://api.test/tasks';

@Injectable({ providedIn: 'root' })
class TasksClient extends MarloBaseService {
  private readonly creation = {
    url: URL,
    read: (values: Partial<Task>) => new Task(values),
    latest: () => this.list(Task, URL),
    traits: ({ contact_id, date_assigned }: Task) => [contact_id, dayOf(date_assigned)],
    update: (edited: Task) => this.patch<Task>(URL, edited),
  };
  add = (task: Task) => this.create(task, this.creation);
  addAll = (tasks: Task[]) => this.createEach(tasks, this.creation);
}

type Fate = 'answered' | 'answer lost' | 'network lost' | 'garbled' | 'never sent' | 'refused';

describe('a new record', () => {
  let server: Partial<Task>[];
  let isOnline: boolean;
  /** What becomes of the next requests; the last one stands for all that follow. */
  let fates: Fate[];
  let posts: number;

  const fail = (status: number) => throwError(() => new HttpErrorResponse({ status }));
  const answer = (body: unknown) => of(new HttpResponse({ body }));

  function handle({ method, body }: HttpRequest<Partial<Task>>): Observable<HttpResponse<unknown>> {
    if (method === 'GET') {
      return isOnline ? answer([...server]) : fail(0);
    }
    if (method === 'PATCH') {
      server = server.map(task => (task.id === body!.id ? { ...task, ...body } : task));
      return answer(server.find(({ id }) => id === body!.id));
    }
    posts++;
    const fate = fates.length > 1 ? fates.shift()! : fates[0];
    if (fate === 'never sent' || fate === 'refused') {
      return fail(fate === 'refused' ? 400 : 0);
    }
    const saved = { ...body, id: `new-${server.length}` };
    server.push(saved);
    isOnline &&= fate !== 'network lost';
    return fate === 'answered' ? answer(saved) : fate === 'garbled' ? answer({ detail: 'ok' }) : fail(0);
  }

  /** The app knows what is stored by now. */
  function start(): void {
    const before = recordsFrom(Task, server);
    const held = { has: (_: object, key: unknown) => before.some(({ id }) => id === key), like: () => before };
    TestBed.resetTestingModule().configureTestingModule({
      providers: [
        { provide: HttpBackend, useValue: { handle: (request: HttpRequest<Task>) => defer(() => handle(request)) } },
        { provide: HELD_RECORDS, useValue: () => held },
      ],
    });
  }

  beforeEach(() => {
    vi.useFakeTimers({ now: new Date(2026, 5, 1, 12) });
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    isOnline = true;
    vi.spyOn(navigator, 'onLine', 'get').mockImplementation(() => isOnline);
    server = [{ id: 'old', contact_id: 'ann', date_assigned: new Date() }];
    posts = 0;
    localStorage.clear();
    start();
  });
  afterEach(() => vi.useRealTimers());

  const forContact = (contact_id: string, values: Partial<Task> = {}) =>
    new Task({ contact_id, task_type: TaskType.Reachout, date_assigned: new Date(), ...values });

  function add(task = forContact('ann')): string {
    let outcome = '';
    TestBed.inject(TasksClient)
      .add(task)
      .subscribe({ next: ({ id }) => (outcome = id), error: () => (outcome = 'failed') });
    vi.advanceTimersByTime(10_000);
    return outcome;
  }

  it.each(['answer lost', 'garbled'] as const)('is found when its request is %s, and the next one is another', fate => {
    fates = [fate, 'answered'];
    expect([add(), add()]).toEqual(['new-1', 'new-2']);
  });

  it('is found by the next try once the network is back, with what has been changed in between', () => {
    fates = ['network lost'];
    expect([add(), add()]).toEqual(['failed', 'failed']);
    isOnline = true;
    expect([add(forContact('ann', { notes: 'Ask for Bo' })), posts]).toEqual(['new-1', 1]);
    expect(server[1].notes).toBe('Ask for Bo');
  });

  it('is found by the next try of its form with whatever has been corrected, and by no other form', () => {
    const form = {};
    const tomorrow = new Date(2026, 5, 2, 12);
    fates = ['network lost', 'answered'];
    add(filledIn(form, forContact('ann')));
    isOnline = true;
    expect(add(filledIn({}, forContact('ann', { date_assigned: tomorrow })))).toBe('new-2');
    expect(add(filledIn(form, forContact('ann', { date_assigned: tomorrow })))).toBe('new-1');
    expect([posts, new Date(server[1].date_assigned as Date)]).toEqual([2, tomorrow]);
    expect(add(filledIn(form, forContact('ann')))).toBe('new-3');
  });

  it('is found after a restart, with what has been changed, and is no other record that is alike', () => {
    const restart = () => {
      window.dispatchEvent(new Event('pagehide'));
      start();
    };
    localStorage.setItem(TOKEN_OWNER_KEY, '1');
    fates = ['network lost', 'never sent', 'answered'];
    add();
    isOnline = true;
    restart();
    expect([add(forContact('ann', { notes: 'Ask for Bo' })), posts]).toEqual(['new-1', 1]);
    expect(server[1].notes).toBe('Ask for Bo');
    restart();
    expect(add()).toBe('failed');
    restart();
    expect(add()).toBe('new-2');
  });

  it.each(['never sent', 'refused'] as const)('is created by the next try where it was %s', fate => {
    fates = [fate, 'answered'];
    expect([add(), add(), server.length]).toEqual(['failed', 'new-1', 2]);
  });

  it('is a second one much later, and for somebody else', () => {
    fates = ['network lost', 'answered'];
    add();
    isOnline = true;
    expect(add(forContact('bo'))).toBe('new-2');
    vi.advanceTimersByTime(61 * MINUTE);
    expect(add()).toBe('new-3');
  });

  it('among many is sent again only if it is missing', () => {
    const ends: unknown[] = [];
    const addAll = () =>
      TestBed.inject(TasksClient)
        // somebody may stand twice
        .addAll(['ann', 'bo', 'ann', 'cleo'].map(name => forContact(name)))
        .subscribe({
          next: tasks => ends.push(tasks.map(({ contact_id }) => contact_id)),
          error: error => ends.push(refusedOf<Task>(error, []).map(({ contact_id }) => contact_id)),
        });
    fates = ['answered', 'refused', 'answer lost', 'never sent', 'answered'];
    addAll();
    addAll();
    expect(ends).toEqual([
      ['bo', 'cleo'],
      ['ann', 'bo', 'ann', 'cleo'],
    ]);
    expect([server.length, posts]).toEqual([5, 6]);
    addAll();
    expect(server).toHaveLength(9);
  });
});
