import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Observable, defer, of, throwError } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { createOnce } from './create-once';

interface Note {
  id: string;
  text: string;
}

const MINUTE = 60_000;
const user = new MarloUser({ pk: 7 });
const called = { text: 'Called' } as Note;
const refusal = (status: number) => throwError(() => new HttpErrorResponse({ status }));

describe('a record whose creation gets no answer', () => {
  let server: Note[];
  let isOnline: boolean;
  /** What becomes of the next requests; the last one stands for all that follow. */
  let fates: ('answered' | 'answer lost' | 'never sent' | 'refused')[];
  let save: (note: Note, user: MarloUser) => Observable<Note>;

  beforeEach(() => {
    vi.useFakeTimers();
    isOnline = true;
    vi.spyOn(navigator, 'onLine', 'get').mockImplementation(() => isOnline);
    const old = { id: 'old', text: 'Called' };
    server = [old];
    const create = ({ text }: Note) =>
      defer(() => {
        const fate = fates.length > 1 ? fates.shift()! : fates[0];
        const saved = { id: `new-${server.length}`, text: text.trim() };
        if (fate === 'answered' || fate === 'answer lost') {
          server.push(saved);
        }
        return fate === 'answered' ? of(saved) : refusal(fate === 'refused' ? 400 : 0);
      });
    const entities = { old };
    TestBed.configureTestingModule({
      providers: [{ provide: Store, useValue: { selectSignal: () => () => ({ ids: ['old'], entities }) } }],
    });
    save = TestBed.runInInjectionContext(() =>
      createOnce<Note>({
        create,
        latest: () => defer(() => (isOnline ? of([...server]) : refusal(0))),
        slice: () => ({ ids: [], entities }),
        traits: ({ text }) => [text],
      }),
    );
  });
  afterEach(() => vi.useRealTimers());

  function trySaving(note = called): string {
    let outcome = '';
    save(note, user).subscribe({ next: ({ id }) => (outcome = id), error: () => (outcome = 'failed') });
    return outcome;
  }

  it('is found where it has arrived, and the user hears of no failure', () => {
    fates = ['answer lost', 'answered'];
    expect(trySaving({ ...called, text: 'Called ' })).toBe('new-1');
    // the next one with the same text is another one
    expect(trySaving({ ...called, text: 'Called ' })).toBe('new-2');
  });

  it('is found by the next try, once the network is back', () => {
    fates = ['answer lost', 'answered'];
    isOnline = false;
    expect([trySaving(), trySaving()]).toEqual(['failed', 'failed']);
    isOnline = true;
    expect([trySaving(), server.length]).toEqual(['new-1', 2]);
  });

  it.each(['never sent', 'refused'] as const)('is created by the next try where it was %s', fate => {
    fates = [fate, 'answered'];
    expect([trySaving(), trySaving(), server.length]).toEqual(['failed', 'new-1', 2]);
  });

  it('is a second one when it is written again much later', () => {
    fates = ['answer lost', 'answered'];
    isOnline = false;
    trySaving();
    isOnline = true;
    vi.advanceTimersByTime(11 * MINUTE);
    expect(trySaving()).toBe('new-2');
  });
});
