import { TestBed } from '@angular/core/testing';
import { AppcuesService } from './appcues.service';

describe('AppcuesService', () => {
  it('fails without the tour script', () => {
    expect(() => TestBed.inject(AppcuesService).startFlow('f', vi.fn())).toThrow('Appcues not installed');
  });

  it('calls back once, however the tour ends, and never for a later one', () => {
    const listeners = new Map<string, Set<() => void>>();
    const emit = (event: string) => [...(listeners.get(event) ?? [])].forEach(listener => listener());
    const Appcues = {
      show: vi.fn(),
      on: (event: string, listener: () => void) =>
        listeners.set(event, (listeners.get(event) ?? new Set()).add(listener)),
      off: (event: string, listener: () => void) => listeners.get(event)?.delete(listener),
    };
    vi.stubGlobal('Appcues', Appcues);
    const done = vi.fn();
    TestBed.inject(AppcuesService).startFlow('first', done);
    emit('flow_skipped');
    emit('flow_completed');
    expect(Appcues.show).toHaveBeenCalledExactlyOnceWith('first');
    expect(done).toHaveBeenCalledTimes(1);
    vi.unstubAllGlobals();
  });
});
