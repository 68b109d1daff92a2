/*
 * Pins the width of the loader's bar to exact numbers at given times, on a fake clock so that no
 * test has to wait.
 */
import { render } from '../../../../../../../src/testing/render';
import { LoaderComponent } from './loader.component';

describe('LoaderComponent', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  // The first two rows enclose a step: at 1499 ms the bar is still full, at 1500 ms it is at
  // 42.9553.
  it.each([
    [6000, 1499, 100],
    [6000, 1500, 42.9553],
    [0, 6000, 50],
    [0, 30_000, 12.5666],
  ])('started at %i ms has, %i ms later, %f per cent left', (elapsedTime, wait, left) => {
    const { instance } = render(LoaderComponent, { elapsedTime });
    vi.advanceTimersByTime(wait);
    expect(parseFloat(instance.progress())).toBeCloseTo(left, 3);
  });

  it('goes on from a new time without jumping back to the start', () => {
    const { instance, set } = render(LoaderComponent);
    vi.advanceTimersByTime(6000);
    // The bar is at 50% by now and has to stay there until the next step, 1500 ms later.
    set({ elapsedTime: 16_500 });
    expect(instance.progress()).toBe('50%');
    vi.advanceTimersByTime(1500);
    expect(parseFloat(instance.progress())).toBeCloseTo(20.4833, 3);
  });
});
