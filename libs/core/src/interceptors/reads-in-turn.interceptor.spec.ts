/*
 * Checks which requests the interceptor holds back and when each held one leaves. The fake timers
 * let the test step from one turn to the next.
 */
import { HTTP_INTERCEPTORS, HttpClient, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { API } from '../constants/core.config';
import { ReadsInTurnInterceptor } from './reads-in-turn.interceptor';

describe('requests that are asked for at once', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it('leave one read a turn, in their order, and none that was given up; writes and files leave at once', async () => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptorsFromDi()),
        provideHttpClientTesting(),
        { provide: API, useValue: '' },
        { provide: HTTP_INTERCEPTORS, useClass: ReadsInTurnInterceptor, multi: true },
      ],
    });
    const http = TestBed.inject(HttpClient);
    const backEnd = TestBed.inject(HttpTestingController);
    // `match` also takes the requests off the open list, so each call returns just those sent
    // since the last one.
    const sent = () => backEnd.match(() => true).map(({ request }) => request.url);

    http.get('/api/first').subscribe();
    // Given up before its turn comes, so it must never reach the back end.
    http.get('/api/replaced').subscribe().unsubscribe();
    http.get('/api/last').subscribe();
    http.post('/api/write', {}).subscribe();
    http.get('/i18n/en.json').subscribe();

    // With an empty `API` the held prefix is `/api/`: the POST fails the method check, the
    // language file the prefix check.
    expect(sent()).toEqual(['/api/write', '/i18n/en.json']);
    await vi.advanceTimersToNextTimerAsync();
    expect(sent()).toEqual(['/api/first']);
    // The read that was given up still has its turn in the chain, so the last one needs more than
    // one further step.
    await vi.advanceTimersByTimeAsync(10);
    expect(sent()).toEqual(['/api/last']);
  });
});
