import { Knob } from './knob';

describe('the knob of the intensity picker', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  function framesToRest(): number {
    let frames = 0;
    for (; vi.getTimerCount(); frames++) {
      vi.advanceTimersToNextFrame();
    }
    return frames;
  }

  it('is placed on its first stop at once, and nowhere without one', () => {
    const knob = new Knob();
    knob.moveTo(-1);
    expect(knob.position()).toBeUndefined();
    knob.moveTo(1);
    expect(knob.position()).toEqual({ x: expect.closeTo(238.37), y: expect.closeTo(218.72) });
    expect(framesToRest()).toBe(0);
  });

  it.each([
    { stops: [0, 1], frames: 12, rest: 0.452 },
    { stops: [0, 2], frames: 28, rest: 0.948 },
    { stops: [2, 1], frames: 17, rest: 0.413 },
    { stops: [0, 2, 1], frames: 12, rest: 0.452 },
  ])('glides along $stops', ({ stops, frames, rest }) => {
    const knob = new Knob();
    stops.forEach(stop => knob.moveTo(stop));
    expect(framesToRest()).toBe(frames);
    expect(knob.currentPoint()).toBeCloseTo(rest, 3);
  });
});
