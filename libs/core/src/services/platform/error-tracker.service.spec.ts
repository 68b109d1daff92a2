import { HttpErrorResponse } from '@angular/common/http';
import { ErrorTrackerService } from './error-tracker.service';

describe('ErrorTrackerService', () => {
  const former = location.href;
  const answer = { first_name: ['Amara Okafor is taken.'] };
  const refusal = new HttpErrorResponse({ status: 400, url: 'https://api.test/contacts?search=Amara', error: answer });

  // the library starts once in a page
  const tracker = new ErrorTrackerService();
  const send = vi.fn().mockImplementation(() => Promise.resolve(new Response()));

  beforeAll(async () => {
    vi.stubGlobal('fetch', send);
    await import('@sentry/angular');
    tracker.start({ dsn: 'https://key@errors.test/1', environment: 'TEST' });
  }, 60_000);

  beforeEach(() => send.mockClear());

  afterAll(() => {
    vi.unstubAllGlobals();
    history.replaceState(null, '', former);
  });

  it.each<[string, unknown, RegExp]>([
    ['an error', new Error('Something broke'), /Something broke/],
    ['a refused call', refusal, /api\.test\/contacts/],
    [
      'a promise’s refused call',
      new Error(`Uncaught (in promise): HttpErrorResponse: ${JSON.stringify(refusal)}`),
      /HttpE/,
    ],
  ])('reports %s without what signs the user in, customers’ names, and answers', async (_, error, expected) => {
    history.replaceState(null, '', '/login?method=auth_code&code=single-use&UIDSignature=signed');
    document.body.innerHTML = '<button aria-label="Who is Amara?">Amara</button>';
    document.querySelector('button')!.click();
    console.warn('Amara');
    tracker.captureException(error);
    await vi.waitFor(() => expect(send).toHaveBeenCalled());
    const reports = send.mock.calls.map(([, request]) => String((request as RequestInit).body)).join('');
    expect(reports).toMatch(expected);
    expect(reports).toContain('/login');
    expect(reports).not.toMatch(/single-use|signed|Amara/);
  });
});
