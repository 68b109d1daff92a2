import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { follow } from './follow';

describe('follow', () => {
  it('has the value of the newest key at once, and leaves no stream subscribed', () => {
    const streams = { a: new BehaviorSubject(1), b: new BehaviorSubject(10) };
    const key = signal<'a' | 'b'>('a');
    const value = TestBed.runInInjectionContext(() => follow(key, name => streams[name]));
    expect(value()).toBe(1);
    streams.a.next(2);
    expect(value()).toBe(2);

    key.set('b');
    expect([value(), streams.a.observed]).toEqual([10, false]);

    TestBed.resetTestingModule();
    key.set('a');
    value();
    expect([streams.a.observed, streams.b.observed]).toEqual([false, false]);
  });
});
