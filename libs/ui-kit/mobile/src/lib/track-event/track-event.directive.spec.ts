/*
 * Puts the directive on a button in a small page and taps it three times, with a global
 * `analytics` object in place for the last two taps only.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MarloButtonComponent } from '../marlo-button/marlo-button.component';
import { TrackEventDirective } from './track-event.directive';

@Component({
  imports: [MarloButtonComponent, TrackEventDirective],
  template: `<marlo-button
    trackEvent
    eventName="TASK"
    [eventProperties]="{ page: page() }"
    (onClick)="taps = taps + 1"
  />`,
})
class PageComponent {
  readonly page = signal('daily');
  taps = 0;
}

describe('TrackEventDirective', () => {
  it('sends what is bound at the time of each tap, and a tap works without analytics', async () => {
    const track = vi.fn();
    const page = TestBed.createComponent(PageComponent);
    page.autoDetectChanges();
    const tap = async () => {
      await page.whenStable();
      page.nativeElement.querySelector('button').click();
    };
    // Nothing is stubbed yet: this tap raises `taps` to 1 but adds no call to `track`.
    await tap();
    vi.stubGlobal('analytics', { track });
    await tap();
    page.componentInstance.page.set('tasks');
    await tap();
    // Comes before the expectations, so that a failing one can't leave the stub behind.
    vi.unstubAllGlobals();
    expect(track.mock.calls).toEqual([
      ['TASK', { page: 'daily' }],
      ['TASK', { page: 'tasks' }],
    ]);
    expect(page.componentInstance.taps).toBe(3);
  });
});
