/*
 * Sends requests through HttpClient, with HttpTestingController in the part of the back end, and
 * so tests the interceptors together. The tests look at what goes out, what the caller gets and
 * where the router is sent. Fake timers drive the retry delays and time limits, and the spy on
 * navigate shows whether a session was ended.
 */
import { HttpClient, HttpErrorResponse, HttpEventType, HttpRequest } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { EMPTY, NEVER, Observable, repeat } from 'rxjs';
import { asOriginal } from '../classes/record';
import { Task } from '../classes/tasks/task';
import { MarloUser } from '../classes/user/marlo-user';
import { TOKEN_OWNER_KEY } from '../constants/authentication';
import { longCall } from '../services/rest/request-context';
import { MarloUserService } from '../services/session/marlo-user.service';
import { TokenOwnerService } from '../services/session/token-owner.service';
import { TasksService } from '../services/tasks/tasks.service';
import { PendingRequestsInterceptor, PendingRequestsService } from './pending-requests.interceptor';

const TASKS = 'https://api.test/api/v1/1/tasks';

describe('a request to the back end', () => {
  let client: HttpClient;
  let http: HttpTestingController;
  let navigate: ReturnType<typeof vi.spyOn>;

  beforeEach(() => {
    // One test leaves another owner's key in the storage, which would hold back the requests of
    // later tests.
    localStorage.clear();
    // The clock must be replaced before a request starts its timers, or advancing it would not
    // reach them.
    vi.useFakeTimers();
    vi.spyOn(console, 'log').mockImplementation(() => undefined);
    client = TestBed.inject(HttpClient);
    http = TestBed.inject(HttpTestingController);
    navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  /** Sends a request that always fails, and tells after how many seconds it went out. */
  function sendingTimes(method: string, status: number): { times: number[]; failures: number[] } {
    const failures: number[] = [];
    const times: number[] = [];
    client
      .request(method, TASKS, { body: {} })
      .subscribe({ error: e => failures.push((e as HttpErrorResponse).status) });
    // Twenty seconds outlast the retries, whose delays of 1, 2 and 3 seconds end at second 6, so a
    // sending too many would show.
    for (let second = 0; second <= 20; second++) {
      // A match takes the request off the open list, so each sending is counted once.
      for (const request of http.match(TASKS)) {
        times.push(second);
        request.flush(null, { status, statusText: 'failed' });
      }
      // The clock moves after the look: a request that fails at second 0 and waits 1000 ms is
      // found in the round for second 1.
      vi.advanceTimersByTime(1000);
    }
    return { times, failures };
  }

  // A null between records goes, whether the list is bare or inside a page. The row with numbers
  // keeps its null, and bodies without a list come through as they are.
  it.each([
    [[null, { id: 1 }], [{ id: 1 }]],
    [
      { results: [{ id: 1 }, null], next: null },
      { results: [{ id: 1 }], next: null },
    ],
    [
      { id: 1, tags: ['a'] },
      { id: 1, tags: ['a'] },
    ],
    [
      [1, null, 2],
      [1, null, 2],
    ],
    ['text', 'text'],
    [null, null],
  ])('answered by %j brings %j', (answer, body) => {
    const next = vi.fn();
    client.get(TASKS).subscribe(next);
    http.expectOne(TASKS).flush(answer);
    expect(next).toHaveBeenCalledExactlyOnceWith(body);
  });

  // Three retries make four sendings: 0, then 0+1, 1+2 and 3+3. 500 and 503 are not among the
  // gateway failures, and a POST sent while online may have arrived, so these go out once.
  it.each([
    ['GET', 0, [0, 1, 3, 6]],
    ['GET', 502, [0, 1, 3, 6]],
    ['PATCH', 504, [0, 1, 3, 6]],
    ['GET', 500, [0]],
    ['GET', 503, [0]],
    ['POST', 502, [0]],
    ['POST', 0, [0]],
  ])('by %s that fails with %i is sent after %j seconds', (method, status, times) => {
    // The single entry in failures shows that the caller hears nothing of the failures in between,
    // just the last one.
    expect(sendingTimes(method, status)).toEqual({ times, failures: [status] });
  });

  it.each([0, 504])('that creates something is sent again after %i when the phone had no network at all', status => {
    // Offline both at sending and at failure is the one case in which a POST may be repeated.
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
    expect(sendingTimes('POST', status).times).toEqual([0, 1, 3, 6]);
  });

  it('that creates something is not sent again when the network went after it had left', () => {
    // The interceptor reads onLine when the request leaves and gets true; reads after that get
    // false. An earlier read elsewhere would use up the true.
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValueOnce(true).mockReturnValue(false);
    expect(sendingTimes('POST', 0).times).toEqual([0]);
  });

  it('is pending during each sending, and no longer', async () => {
    const pending = TestBed.inject(PendingRequestsService);
    const interceptor = TestBed.runInInjectionContext(() => new PendingRequestsInterceptor());
    // Calls the interceptor directly, because an answer that ends at once or never comes is easier
    // to give as a plain stream.
    const send = (answer$: Observable<never>) =>
      interceptor.intercept(new HttpRequest('GET', TASKS), { handle: () => answer$ });
    // Subscribes twice to the same returned stream. Had either round left its mark, isPending
    // would still be true after the unsubscribe below.
    send(EMPTY).pipe(repeat(2)).subscribe();
    const next = send(NEVER).subscribe();
    // Lets queued microtasks run before the state is read.
    await Promise.resolve();
    expect(pending.isPending()).toBe(true);
    next.unsubscribe();
    await Promise.resolve();
    expect(pending.isPending()).toBe(false);
  });

  // The limit depends on method and body: a list of one record counts as a save, a list of two as
  // a bulk write.
  it.each([
    ['a load', 20, 'GET', {}],
    ['a save', 60, 'PATCH', { body: {} }],
    ['a write of one record in a list', 60, 'POST', { body: [{}] }],
    ['a bulk write', 120, 'POST', { body: [{}, {}] }],
    ['a long call', 120, 'POST', longCall()],
    ['an upload', 600, 'PUT', { body: new FormData() }],
  ])('that hangs, %s, is given up after %i seconds', (_, seconds, method, options) => {
    const error = vi.fn();
    client.request(method, TASKS, options).subscribe({ error });
    const request = http.expectOne(TASKS);
    // Stops one millisecond short, at 19,999 for a load, so that the next step hits the limit
    // exactly.
    vi.advanceTimersByTime(seconds * 1000 - 1);
    expect(error).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1);
    // The error has status 0, which is otherwise retried for a GET, yet it must reach the caller
    // at the limit and not after further sendings.
    expect(error).toHaveBeenCalledWith(expect.objectContaining({ status: 0 }));
    expect(request.cancelled).toBe(true);
  });

  it('may take long while its answer keeps coming', () => {
    client.get(TASKS).subscribe();
    const request = http.expectOne(TASKS);
    // Three waits of 15 seconds make 45, well over the 20 of a load, but no single wait reaches
    // 20: progress starts the limit anew.
    for (const loaded of [1, 2, 3]) {
      vi.advanceTimersByTime(15_000);
      request.event({ type: HttpEventType.DownloadProgress, loaded });
    }
    expect(request.cancelled).toBe(false);
  });

  // A 401 or 403 from the back end ends the session, a refused login included. A 404, the token
  // refresh, the accounts callback and another host do not.
  it.each([
    [TASKS, 401, true],
    [TASKS, 403, true],
    ['https://api.test/api/v1/auth/login/', 401, true],
    [TASKS, 404, false],
    ['https://api.test/api/v1/token-refresh/', 401, false],
    ['https://api.test/accounts/aubrel/login/callback', 403, false],
    ['https://weather.test/data/2.5/weather', 401, false],
  ])('to %s, answered %i, ends the session: %s', (url, status, endsSession) => {
    const error = vi.fn();
    client.get(url).subscribe({ error });
    http.expectOne(url).flush(null, { status, statusText: 'refused' });
    // The caller still gets the error, and once, even when the session ends.
    expect(error).toHaveBeenCalledOnce();
    expect(navigate.mock.calls).toEqual(endsSession ? [[['/logout']]] : []);
  });

  it('answered by the page of a network in between ends no session', () => {
    client.get(TASKS).subscribe({ error: () => undefined });
    // The status alone would end the session; the HTML content type marks an answer that is not
    // the back end's.
    const answer = { status: 403, statusText: 'refused', headers: { 'Content-Type': 'text/html; charset=utf-8' } };
    http.expectOne(TASKS).flush('<html>', answer);
    expect(navigate).not.toHaveBeenCalled();
  });

  it('ends no session that has begun since it was sent', () => {
    client.get(TASKS).subscribe({ error: () => undefined });
    // The token changes between sending and answer, so the refusal concerns the former session.
    TestBed.inject(MarloUserService).saveToken('another');
    http.expectOne(TASKS).flush(null, { status: 403, statusText: 'refused' });
    expect(navigate).not.toHaveBeenCalled();
  });

  it('stays here once another tab has signed somebody else in', () => {
    TestBed.inject(TokenOwnerService).set(1);
    // Written straight to the storage, as another tab would do it, and after set(1), so that the
    // two owners differ when the request is made.
    localStorage.setItem(TOKEN_OWNER_KEY, '2');
    client.get(TASKS).subscribe();
    http.expectNone(TASKS);
  });

  // Both addresses end in login/, yet just the first is exempt: a looser match on the ending would
  // fail the second half.
  it('keeps the token fresh, unless it signs in itself', () => {
    const check = vi.spyOn(TestBed.inject(MarloUserService), 'checkTokenAndRefresh');
    client.post('https://api.test/api/v1/auth/login/', {}).subscribe();
    expect(check).not.toHaveBeenCalled();
    client.post('https://api.test/api/v1/auth/google/login/', {}).subscribe();
    expect(check).toHaveBeenCalled();
  });

  it('never leaves the phone when it changes demo data', () => {
    const next = vi.fn();
    const task = { id: 1, is_demo_data: true };
    client.patch(TASKS, task).subscribe(next);
    // The answer is the request's own body, and it comes at once, without a flush.
    expect(next).toHaveBeenCalledWith(task);
    http.expectNone(TASKS);
    // PUT is not among the interceptor's WRITES, so the same body does go out.
    client.put(TASKS, task).subscribe();
    http.expectOne(TASKS);
  });

  it('never leaves the phone when a demo record is edited', () => {
    const next = vi.fn();
    // The interceptor knows demo data by the request's body, so is_demo_data must still be there
    // when the service sends an edit that changes just `completed`.
    const stored = asOriginal(new Task({ id: 'demo', contact_id: 'ann', is_demo_data: true }));
    const edited = new Task({ ...stored, completed: true });
    TestBed.inject(TasksService)
      .updateTask(edited, new MarloUser({ pk: 1 }))
      .subscribe(next);
    expect(next).toHaveBeenCalledWith(edited);
  });
});
