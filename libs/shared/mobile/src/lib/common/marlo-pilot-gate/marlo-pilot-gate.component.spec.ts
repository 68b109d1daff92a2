/*
 * Tests that the gate asks for the feature flags after a full period and moves on to the app when
 * they arrive. Loading is stubbed, so the test decides itself when an answer comes.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { LoadAllFeatureFlagsSuccess } from '@marlo/core/store/actions/feature-flags.actions';
import { FeatureFlagsFacade } from '@marlo/core/store/facades/feature-flags.facade';
import { Store } from '@ngrx/store';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { CHECK_PILOT_GATE_INTERVAL, PilotGateComponent } from './marlo-pilot-gate.component';

it('the pilot gate tries the door once a period, not at once, and only while it shows', () => {
  vi.useFakeTimers();
  TestBed.configureTestingModule({ providers: [provideWholeStore([])] });
  const load = vi.spyOn(TestBed.inject(FeatureFlagsFacade), 'loadFeatureFlags').mockReturnValue(undefined);
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  const flagsArrive = () => TestBed.inject(Store).dispatch(new LoadAllFeatureFlagsSuccess([]));
  // No router outlet shows the page here, so the test calls Ionic's hooks for entering and leaving
  // by hand.
  const gate = TestBed.createComponent(PilotGateComponent).componentInstance;

  gate.ionViewDidEnter();
  // Flags that arrive before the gate has asked must not open it, hence the zero for `navigate`
  // below.
  flagsArrive();
  vi.advanceTimersByTime(CHECK_PILOT_GATE_INTERVAL - 1);
  expect([load.mock.calls.length, navigate.mock.calls.length]).toEqual([0, 0]);
  vi.advanceTimersByTime(1);
  flagsArrive();
  expect(load).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledExactlyOnceWith(['/app']);

  gate.ionViewWillLeave();
  // A whole further period passes without a second load, which shows that leaving ends the timer.
  vi.advanceTimersByTime(CHECK_PILOT_GATE_INTERVAL);
  expect(load).toHaveBeenCalledTimes(1);
  vi.useRealTimers();
});
