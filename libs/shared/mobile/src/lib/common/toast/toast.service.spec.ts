import { TestBed } from '@angular/core/testing';
import { render } from '../../../../../../../src/testing/render';
import { ToastService } from './toast.service';
import { ToastsComponent } from './toasts.component';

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

it('a long message stays until it can have been read', () => {
  vi.useFakeTimers();
  const service = new ToastService();
  service.show('It is in your own library, but it could not be added to the team library. Please try again.');
  vi.advanceTimersByTime(4000);
  expect(service.toasts()).toHaveLength(1);
  vi.advanceTimersByTime(1000);
  expect(service.toasts()).toEqual([]);
});

it('a tap puts a message away that lies over something, but none that asks', () => {
  const { act, all, texts } = render(ToastsComponent);
  act(() => TestBed.inject(ToastService).show('Saved'));
  act(() => TestBed.inject(ToastService).show('Deleted', [{ text: 'Undo' }]));
  all('.toast').forEach(toast => act(() => toast.click()));
  expect(texts('p')).toEqual(['Deleted']);
});
