import { ToastService } from './toast.service';

afterEach(() => vi.useRealTimers());

it('a message that comes again stands once, and for its full time', () => {
  vi.useFakeTimers();
  const service = new ToastService();
  const shown = () => service.toasts().map(({ message }) => message);
  service.show('Refused');
  vi.advanceTimersByTime(1500);
  service.show('Saved');
  service.show('Refused');
  expect(shown()).toEqual(['Saved', 'Refused']);
  vi.advanceTimersByTime(1500);
  expect(shown()).toEqual(['Saved', 'Refused']);
});
