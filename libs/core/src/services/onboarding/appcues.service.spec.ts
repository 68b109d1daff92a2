/*
 * Checks that a tour needs the global script object, and that its callback is registered for every
 * ending.
 */
import { TestBed } from '@angular/core/testing';
import { AppcuesService } from './appcues.service';

describe('AppcuesService', () => {
  it('fails without the tour script', () => {
    expect(() => TestBed.inject(AppcuesService).startFlow('f', vi.fn())).toThrow('Appcues not installed');
  });

  it('calls back however the tour ends', () => {
    const Appcues = { show: vi.fn(), once: vi.fn() };
    // The service looks up the global at each start, so stubbing it before startFlow is enough.
    vi.stubGlobal('Appcues', Appcues);
    const done = vi.fn();
    TestBed.inject(AppcuesService).startFlow('first', done);
    expect(Appcues.show).toHaveBeenCalledExactlyOnceWith('first');
    expect(Appcues.once.mock.calls).toEqual([
      ['flow_completed', done],
      ['flow_skipped', done],
      ['flow_error', done],
    ]);
    vi.unstubAllGlobals();
  });
});
