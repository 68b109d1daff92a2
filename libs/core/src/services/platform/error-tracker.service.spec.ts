import { ErrorTrackerService } from './error-tracker.service';

describe('ErrorTrackerService', () => {
  it('reports an error without what signs the user in, which a provider’s return has in its address', async () => {
    const send = vi.spyOn(window, 'fetch').mockResolvedValue(new Response());
    const former = location.href;
    history.replaceState(null, '', '/login?method=auth_code&code=single-use&UIDSignature=signed');
    const tracker = new ErrorTrackerService();
    tracker.start({ dsn: 'https://key@errors.test/1', environment: 'TEST' });
    tracker.captureException(new Error('Something broke'));
    await vi.waitFor(() => expect(String(send.mock.lastCall?.[1]?.body)).toContain('Something broke'));
    const reports = send.mock.calls.map(([, request]) => String(request?.body)).join('');
    expect(reports).toContain('/login');
    expect(reports).not.toMatch(/single-use|signed/);
    history.replaceState(null, '', former);
  });
});
